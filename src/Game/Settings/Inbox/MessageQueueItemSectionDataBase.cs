/*
 * Gives the authored data of message sections a common abstract base type.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public abstract class MessageQueueItemSectionDataBase : ViewDataTemplate;
