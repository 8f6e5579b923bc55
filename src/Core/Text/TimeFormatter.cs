namespace Tessaro.Core;
public static class TimeFormatter { public static string TimeFormat(long milliseconds, bool toMinExpression) => throw new NotImplementedException(); }
