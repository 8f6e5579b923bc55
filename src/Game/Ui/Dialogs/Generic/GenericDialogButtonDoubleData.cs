/*
 * Adds nothing to the button looks inherited from its base class.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class GenericDialogButtonDoubleData : GenericDialogButtonBaseData;
