using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Tessaro.Core;

public enum IPType
{
    IPv4 = 0,
    IPv6 = 1,
}

public static class IPManager
{
    /// <summary>
    /// This device's own address: the first one of the last network interface that has any. Empty where none has one,
    /// null where the system knows no such addresses.
    /// </summary>
    public static string? GetIP(IPType ipType)
    {
        if (ipType is IPType.IPv6 && !Socket.OSSupportsIPv6)
            return null;

        var family = ipType is IPType.IPv6 ? AddressFamily.InterNetworkV6 : AddressFamily.InterNetwork;
        return NetworkInterface
            .GetAllNetworkInterfaces()
            .Select(device =>
                device.GetIPProperties().UnicastAddresses.FirstOrDefault(entry => entry.Address.AddressFamily == family)
            )
            .LastOrDefault(entry => entry is not null)
            ?.Address.ToString()
            ?? "";
    }
}
