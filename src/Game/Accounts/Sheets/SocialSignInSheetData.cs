/*
 * Declares an authored dialog data type that adds no members to its template.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class SocialSignInSheetData : ViewDataTemplate, IDialogViewData;
