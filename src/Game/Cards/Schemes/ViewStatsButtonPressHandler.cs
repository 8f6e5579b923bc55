namespace Vantor;

public delegate void ViewStatsButtonPressHandler(VantorCurrency currency, CardViewData cardViewData);
