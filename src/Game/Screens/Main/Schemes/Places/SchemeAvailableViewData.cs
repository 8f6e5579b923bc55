/*
 * Lets SchemeContainerView ask for the available view's data by type.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class SchemeAvailableViewData : ViewDataTemplate, ISchemeStateViewData;
