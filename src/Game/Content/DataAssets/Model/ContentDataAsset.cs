/*
 * Wraps a content record, exposed as IContentData; a reset copies it.
 */
namespace Vantor;

public sealed class ContentDataAsset(ContentData record) : CopiedDataAsset<ContentData, IContentData>(record), IContentDataAsset;
