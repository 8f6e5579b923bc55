/*
 * Wraps a frame record and calls its NameText on construction.
 */
namespace Vantor;

public sealed partial class VantorFrameData
{
    public sealed class DataAsset : GenericDataAsset<VantorFrameData, VantorFrameData>
    {
        public DataAsset(VantorFrameData record)
            : base(record) => record.NameText();

        /// <summary>
        /// Builds the replacement from the old record and a new id.
        /// </summary>
        public override void ResetId() => held = new(held, NewId.Text());
    }
}
