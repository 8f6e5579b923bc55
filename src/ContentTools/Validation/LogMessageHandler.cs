using System.Text;
using Tessaro.Engine;

namespace Vantor.ContentTools;

public delegate bool LogMessageHandler(StringBuilder message, LogLevel logLevel);
