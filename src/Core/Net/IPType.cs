/*
 * Chooses which address family GetIP looks for on the network interfaces.
 */
namespace Tessaro.Core;

public enum IPType
{
    IPv4 = 0,
    IPv6 = 1,
}
