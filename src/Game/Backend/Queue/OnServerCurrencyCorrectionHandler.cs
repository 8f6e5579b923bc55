/*
 * Shapes the callback that receives a currency's id and its delta.
 */
namespace Vantor;

public delegate void OnServerCurrencyCorrectionHandler(string id, double delta);
