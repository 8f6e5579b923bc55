/*
 * Shapes the callbacks for server corrections: currencies get a delta, goals a value.
 */
namespace Vantor;

public delegate void OnServerCurrencyCorrectionHandler(string id, double delta);

public delegate void OnServerGoalCorrectionHandler(string id, int slotIndex, int goalIndex, double value);
