/*
 * Plays a one-second clip through an AudioSource, first with time passing only through the Host,
 * then through a Device that hands its fill callback to the test. Step moves the clock of the
 * first kind; calling Fill moves the sound of the second. The window is kept as a field because
 * minimising it must silence the output.
 */
namespace Tests.Audio;

public class AudioTests : IDisposable
{
    private const int Rate = 1000;

    private readonly HeadlessWindow window = new();
    private readonly Host host;
    private readonly AudioSource source;

    public AudioTests()
    {
        host = new Host(window);
        source = new GameObject("Sound").AddComponent<AudioSource>();
        // A rising ramp of 1000 samples tells from its loudness which sample was heard; its
        // highest value, 29970, still fits a short.
        source.Clip = new AudioClip("ramp", 1, Rate, [.. Enumerable.Range(0, Rate).Select(i => (short)(i * 30))]);
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Pitch 2 gets to sample 600 in half the time. Pitch -1 starts at the end, 1000 - 300 = 700.
    /// Pitch 0 plays like 1.
    /// </summary>
    [Theory]
    [InlineData(1, 0.6f, 600, 1.1f)]
    [InlineData(2, 0.3f, 600, 0.6f)]
    [InlineData(-1, 0.3f, 700, 1.1f)]
    [InlineData(0, 0.6f, 600, 1.1f)]
    public void Without_a_device_sounds_pass_at_their_pitch_and_end(float pitch, float first, int position, float end)
    {
        source.Pitch = pitch;
        source.Play();
        Step(first);
        Assert.True(source.IsPlaying);
        Assert.InRange(source.SamplePosition, position - 3, position + 3);
        Step(end - first);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Loops_pauses_and_fades_keep_the_position()
    {
        source.Loop = true;
        source.Position = 0.5f;
        source.Play();
        Step(0.7f);
        // 0.5 + 0.7 runs past the end of the one-second clip and wraps to 0.2.
        Assert.InRange(source.Position, 0.19f, 0.21f);
        source.Pause();
        Step(0.5f);
        Assert.False(source.IsPlaying);
        source.Play();
        Assert.InRange(source.Position, 0.19f, 0.21f);
        AudioListener.IsPaused = true;
        Step(0.5f);
        Assert.InRange(source.Position, 0.19f, 0.21f);
        AudioListener.IsPaused = false;
        source.FadeTo(0, 0.2f, thenStops: true);
        Step(0.1f);
        Assert.InRange(source.Volume, 0.4f, 0.6f);
        Step(0.2f);
        // The fade stops the source and then gives back its volume, so the next Play is heard.
        Assert.Equal((false, 1f), (source.IsPlaying, source.Volume));
    }

    [Fact]
    public void A_device_gets_the_sound_as_loud_as_it_was_set()
    {
        var device = new Device();
        AudioListener.Use(device);
        // Start may be called on another thread, and Fill is null until then.
        device.Started.Wait();
        source.Volume = 0.5f;
        AudioListener.SetVolume(AudioBus.Effects, 0.5f);
        source.Play();
        // Stereo frames, 441 of them, last as long as 10 samples of the clip.
        var heard = new float[441 * 2];
        device.Fill!(heard);
        // Sample 10 of the ramp is 300, halved by the source's volume and again by that of its
        // bus.
        Assert.Equal(10 * 30 / 32768f / 4, heard[441 * 2 - 1], 3);
        Assert.Equal(10, source.SamplePosition);
        AudioListener.Mute(AudioBus.Effects, true);
        device.Fill!(heard);
        // Only the second buffer has to be silent, which leaves the first for fading out.
        device.Fill!(heard);
        Assert.All(heard, static sample => Assert.Equal(0, sample));

        AudioListener.Volume = 0;
        source.Stop();
        source.Bus = AudioBus.Films;
        source.Play();
        device.Fill!(heard);
        device.Fill!(heard);
        // Neither the general volume of 0 nor the muted Effects reaches the Films bus.
        Assert.Contains(heard, static sample => sample != 0);

        window.IsMinimised = true;
        // The window's state takes effect with the next frame, not at once.
        host.Step();
        device.Fill!(heard);
        device.Fill!(heard);
        Assert.All(heard, static sample => Assert.Equal(0, sample));
        window.IsMinimised = false;
        host.Step();
        device.Fill!(heard);
        Assert.Contains(heard, static sample => sample != 0);
    }

    private void Step(float seconds)
    {
        // Rounding keeps a product like 25.000002 from adding a frame.
        for (var i = 0; i < MathF.Round(seconds * 50); i++)
            host.Step(0.02f);
    }

    private sealed class Device : IAudioOutput
    {
        public ManualResetEventSlim Started { get; } = new();

        public AudioFill? Fill { get; private set; }

        public bool Start(int rate, AudioFill fill)
        {
            Fill = fill;
            Started.Set();
            return true;
        }

        public short[]? Decode(byte[] file) => null;

        public void Dispose()
        {
        }
    }
}
