/*
 * Callback shape that reports progress as current value, target and percentage.
 */
namespace Vantor;

public delegate void OnGoalProgressDelegate(double currentProgression, double targetProgression, float progressionPercentage);
