/*
 * Runs particle systems on a headless host, frame by frame, and checks how many particles live and
 * what state the systems report. Make reads an effect from text and restarts the system with it,
 * after which the test steps the host. The test runner makes a new instance for every test case,
 * so each has a host of its own.
 */
namespace Tests.Particles;

public class ParticleTests : IDisposable
{
    private readonly Host host = new(new HeadlessWindow());

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Both cases cover 2 seconds. The rate gives 20 in the one second of the effect, the bursts 3
    /// * 10, and a life of 9 keeps them all alive to be counted.
    /// </summary>
    [Theory]
    [InlineData(1f / 60, 120)]
    [InlineData(0.25f, 8)]
    public void Bursts_and_rate_emit_the_same_number_in_small_and_big_steps(float step, int steps)
    {
        var system = Make("""
            <effect duration="1" rate="20">
              <burst at="0.5" count="10" cycles="3" every="0.2"/>
              <start life="9"/>
            </effect>
            """);
        for (var i = 0; i < steps; i++)
            host.Step(step);
        Assert.InRange(system.Count, 49, 50);
        // Emission ends with the duration, but the system plays on while particles live.
        Assert.Equal((false, true), (system.IsEmitting, system.IsPlaying));
    }

    [Fact]
    public void Live_particles_can_be_steered_and_the_whole_family_begins_anew()
    {
        var system = Make("""<effect max="4"><burst count="9"/><start life="1" speed="0"/></effect>""");
        var child = new GameObject("Child").AddComponent<ParticleSystem>();
        // A copy of the effect, so raising the maximum of the parent later leaves the child at 4.
        child.Effect = system.Effect.Clone();
        child.Transform.SetParent(system.Transform);
        host.Step();
        Assert.Equal(4, system.Count);
        // With a speed of 0 nothing but this write moves the particle, so it must be found there
        // after the next frame.
        system.Particles[2].Position = new Vector3(5, 6);
        host.Step();
        Assert.Equal(new Vector3(5, 6), system.Particles[2].Position);

        // 70 frames outlast the life of one second, so parent and child both run out.
        for (var i = 0; i < 70; i++)
            host.Step();
        Assert.Equal((false, false), (system.IsPlaying, child.IsPlaying));
        // Called on the parent alone; the count of the child shows that it began anew too.
        system.Restart();
        system.Effect.MaxParticles = 6;
        host.Step();
        Assert.Equal((6, 4), (system.Count, child.Count));
        system.Pause();
        Assert.Equal((false, false), (system.IsPlaying, child.IsPlaying));
    }

    [Fact]
    public void A_camera_sees_what_lives()
    {
        var camera = new GameObject("Camera").AddComponent<Camera>();
        camera.Orthographic = true;
        camera.Transform.Position = new Vector3(0, 0, -10);
        var system = Make("""<effect><burst count="9"/><start life="1" speed="1"/></effect>""");
        host.Step();
        host.Step();
        Assert.True(system.IsVisible);
    }

    [Fact]
    public void All_effects_of_the_content_can_be_read()
    {
        // An effect that yields neither bursts nor a rate would show nothing, so it counts as
        // unreadable.
        foreach (var file in Directory.GetFiles(Path.Combine(Resources.Folder, "effects"), "*.xml"))
            Assert.True(EffectFile.Load(Path.GetFileNameWithoutExtension(file)) is { Bursts.Length: > 0 } or { Rate: > 0 });
    }

    private static ParticleSystem Make(string text)
    {
        var system = new GameObject("Effect").AddComponent<ParticleSystem>();
        system.Effect = EffectFile.Parse("test", text).Clone();
        system.Restart();
        return system;
    }
}
