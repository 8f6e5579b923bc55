/*
 * Marks the view data that SchemeContainerView accepts for its state views.
 */
namespace Vantor;

public interface ISchemeStateViewData : IViewData;
