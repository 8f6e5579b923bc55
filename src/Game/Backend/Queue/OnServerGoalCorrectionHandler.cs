/*
 * Shapes the callback that locates a goal by id, slot and index.
 */
namespace Vantor;

public delegate void OnServerGoalCorrectionHandler(string id, int slotIndex, int goalIndex, double value);
