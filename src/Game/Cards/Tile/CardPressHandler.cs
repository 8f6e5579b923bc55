namespace Vantor;

public delegate void CardPressHandler(VantorCurrency currency, CardViewData cardViewData);
