/*
 * Adds nothing to ViewDataTemplate but a type to ask for.
 */
namespace Vantor;

public sealed class TapEffectViewData : ViewDataTemplate;
