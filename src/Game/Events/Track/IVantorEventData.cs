/*
 * Empty marker interface that VantorEventData implements and names in its GuidReferenceable
 * attribute.
 */
namespace Vantor;

public interface IVantorEventData;
