/*
 * Gives the image section a view data type, without fields.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class DumpsterFirePromptDialogImageSectionData : ViewDataTemplate;
