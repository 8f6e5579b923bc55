/*
 * Exposes a product's id, pictures and localized texts for reading only; both pictures may be
 * null.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>What dialogs show of a product.</summary>
public interface IProductViewData : IViewData
{
    string id { get; }

    Picture? productIcon { get; }

    Picture? backgroundSprite { get; }

    string localizedName { get; }

    string localizedCategory { get; }

    string localizedDescription { get; }
}
