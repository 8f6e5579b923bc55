/*
 * Exposes the stored level, which changes through Upgrade, without a price check.
 */
namespace Vantor;

public interface IUpgradeableSavedData : ISavedData
{
    int upgradeLevel { get; }

    void Upgrade();
}
