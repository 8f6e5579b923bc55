namespace Vantor.Bench;

/// <summary>Plays the real game in a window and measures it. A class that implements this is found by itself.</summary>
public interface IWindowMeasurement
{
    (double Ratio, string What)[] Measure();
}
