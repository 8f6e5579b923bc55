/*
 * Wraps a season record, exposed as ISeasonData; a reset copies it.
 */
namespace Vantor;

public sealed class SeasonDataAsset(SeasonData record) : CopiedDataAsset<SeasonData, ISeasonData>(record), ISeasonDataAsset;
