using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Threading;
using static SDL.SDL3;

namespace Tessaro.Engine.Tests;

/// <summary>Plays into a file instead of a loudspeaker, which no test machine has.</summary>
[Collection(nameof(UsesSdl))]
public sealed class SoundDeviceTests : IDisposable
{
    /// <summary>In bytes; more than twice the tone's length, whatever the device's rate.</summary>
    private const int Enough = 150_000;

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_plays_is_heard_at_its_volume_and_then_leaves_the_device(bool isOnCover)
    {
        var heard = RecordOutput();
        using (var stage = new Stage())
        {
            var player = stage.Get<SoundPlayer>();
            player.Output = SoundDevice.Open();
            Assert.NotNull(player.Output);
            if (isOnCover)
            {
                player = stage.OpenCover().Get<SoundPlayer>();
                stage.Get<AppState>().SetPaused(true);
            }

            player.Play(new SoundClip("tone", TestWave.Make(0.3f, level: 0.5f)), 0.5f);
            for (
                var watch = Stopwatch.StartNew();
                new FileInfo(heard).Length < Enough && watch.Elapsed.TotalSeconds < 20;
                Thread.Sleep(10)
            )
                stage.Front.Step(0.01);
        }

        var samples = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(heard)).ToArray();
        var sounding = samples.Where(sample => sample != 0).ToArray();
        Assert.Equal(0.25, sounding[sounding.Length / 2] / 32767.0, 2);
        Assert.Equal(0, samples[^1]);
    }

    [Fact]
    public void A_sound_that_is_stopped_fades_instead_of_cracking()
    {
        var heard = RecordOutput();
        using (var stage = new Stage())
        {
            var player = stage.Get<SoundPlayer>();
            player.Output = SoundDevice.Open();
            var sound = player.Play(new SoundClip("tone", TestWave.Make(2, level: 0.5f)));
            StepUntil(Enough / 3);
            sound.Stop();
            StepUntil(2 * Enough);

            // Each step comes after the device has played a buffer more, however slow the machine is.
            void StepUntil(int length)
            {
                while (new FileInfo(heard).Length is var played && played < length)
                {
                    Assert.True(SpinWait.SpinUntil(() => new FileInfo(heard).Length > played + 20_000, TimeSpan.FromSeconds(20)));
                    stage.Step(0.03);
                }
            }
        }

        var samples = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(heard)).ToArray();
        var end = Array.FindLastIndex(samples, sample => sample != 0);
        Assert.InRange(end, 1, samples.Length - 2);
        Assert.InRange(Math.Abs((int)samples[end]), 1, short.MaxValue / 4);
    }

    [Fact]
    public void A_sound_that_has_left_the_device_can_still_be_turned_down()
    {
        RecordOutput();
        using var stage = new Stage();
        var player = stage.Get<SoundPlayer>();
        player.Output = SoundDevice.Open();
        var clip = new SoundClip("tone", TestWave.Make(0.3f, level: 0.5f));
        var over = Enumerable.Range(0, 200).Select(_ => player.Play(clip)).ToArray();
        player.StopAll();
        stage.Step(0.01);

        player.Play(clip); // may take over their memory
        foreach (var sound in over)
            (sound.Volume, sound.Loop) = (0, true);

        stage.Step(0.01);
    }

    private string RecordOutput()
    {
        var heard = Path.Combine(folder, "heard.raw");
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk"u8);
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, System.Text.Encoding.UTF8.GetBytes(heard + '\0'));
        return heard;
    }
}
