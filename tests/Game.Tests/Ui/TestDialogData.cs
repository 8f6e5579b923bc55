using Tessaro.Engine;

namespace Vantor.Tests;

[Authored]
internal sealed class TestDialogData : ViewDataTemplate, IDialogViewData;
