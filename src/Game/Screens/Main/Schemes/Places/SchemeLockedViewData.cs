/*
 * Lets SchemeContainerView ask for the locked view's data by type.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class SchemeLockedViewData : ViewDataTemplate, ISchemeStateViewData;
