using System.Net.Sockets;
using System.Text;
using System.Threading.Tasks;

namespace Vantor.Server.Tests;

public sealed class DownloadTests
{
    /// <summary>Its segments are small, so that the server can't send the whole file ahead.</summary>
    [Fact]
    public async Task A_file_also_arrives_over_a_line_that_stands_still_for_a_while()
    {
        const int Length = 1 << 20;
        if (!OperatingSystem.IsLinux())
            return; // only there a test can make such a line

        using var content = new TestContent();
        File.WriteAllBytes(Path.Combine(content.Folder, "AssetBundles/Android/Remote/global/art"), new byte[Length]);
        await using var server = OnlineServices.Start(new ServerSettings { Content = content.Folder });
        using var line = new TcpClient { ReceiveBufferSize = 1 << 11 };
        const int Tcp = 6;
        const int LongestSegment = 2;
        line.Client.SetRawSocketOption(Tcp, LongestSegment, BitConverter.GetBytes(536));
        await line.ConnectAsync(new Uri(server.Address).Host, new Uri(server.Address).Port);
        await line.GetStream()
            .WriteAsync(Encoding.ASCII.GetBytes("GET /AssetBundles/Android/1/Remote/global/art HTTP/1.1\r\nHost: x\r\n\r\n"));

        await Task.Delay(TimeSpan.FromSeconds(25));
        line.ReceiveBufferSize = Length;
        await line.GetStream().ReadExactlyAsync(new byte[Length]);
    }
}
