namespace Vantor;

/// <param name="milestone">Null when the track has passed its last one.</param>
public delegate void OnMilestoneUpdateDelegate(Milestone? milestone);
