/*
 * Wraps a rarity record, exposed as IRarityData; a reset copies it.
 */
namespace Vantor;

public sealed class RarityDataAsset(RarityData record) : CopiedDataAsset<RarityData, IRarityData>(record), IRarityDataAsset;
