/*
 * Plays effects and music through Jukebox without a sound device and checks volumes, clips and
 * positions after a number of frames. The constructor makes a jukebox whose first frame starts
 * calm, and the tests go on from there. Jukebox.Inst and AudioListener are static, so tests that
 * destroy or add a jukebox watch which one answers, and Dispose sets the volume back.
 */
namespace Tests.Framework;

/// <summary>Without a device sounds pass in silence, but at their true speed.</summary>
public sealed class JukeboxTests : IDisposable
{
    private readonly HeadlessWindow window = new();
    private readonly GameHost host;
    private readonly OwnFolder folder = new();
    private readonly Jukebox jukebox;

    public JukeboxTests()
    {
        host = new GameHost(null, window);
        jukebox = Make("Jukebox", Clip("calm"), Clip("wild"), Clip("late"));
        jukebox.sfx = [new Jukebox.SoundEffect { id = "card", clip = Clip("card"), repeatCount = 2, volume = 0.5f }];
        host.Step();
    }

    public void Dispose()
    {
        host.Dispose();
        folder.Dispose();
        AudioListener.Volume = 1;
    }

    [Fact]
    public void Effects_overlap_on_as_many_sources_as_they_have()
    {
        // A repeatCount of 2 adds two sources to the first, so three calls overlap and the fourth
        // takes the first source again.
        var played = Enumerable.Range(0, 4).Select(_ => jukebox.PlaySFX("card")).ToArray();
        Assert.Equal(3, played.Distinct().Count());
        Assert.Same(played[0], played[3]);
        Assert.Null(jukebox.PlaySFX("nothing"));

        jukebox.PauseSFX(false);
        jukebox.PauseSFX(true);
        Assert.NotNull(jukebox.PlaySFX("card"));
        jukebox.MuteSFXOnly();
        Assert.Null(jukebox.PlaySFX("card"));
    }

    [Fact]
    public void A_loop_has_its_own_volume_and_later_plays_the_effects()
    {
        // The effect's own 0.5 times the 0.5 asked for.
        Assert.Equal(0.25f, jukebox.PlaySFXLoop("card", 0.5f)!.Volume);
        jukebox.FadeOutSFX("card", 0.2f);
        host.Step(4);
        // Three calls go once round the three sources, so the one that was faded out is among them
        // and must be back at 0.5.
        for (var i = 0; i < 3; i++)
            Assert.Equal(0.5f, jukebox.PlaySFX("card")!.Volume);
    }

    [Fact]
    public void Music_blends_and_what_is_asked_for_last_wins()
    {
        Assert.True(jukebox.IsMusicPlaying());
        AssertPlays("calm");
        jukebox.PlayMusic("wild", 1);
        // Replaces wild before it was heard. Calm stays the current piece for the first 0.2
        // seconds of the blend, and late has taken over after 1.4.
        jukebox.PlayMusic("late", 1);
        host.Step(2);
        AssertPlays("calm");
        host.Step(12);
        AssertPlays("late");
        jukebox.PlayMusic("wild", 1);
        jukebox.PlayNoMusic(1);
        host.Step(15);
        Assert.False(jukebox.IsMusicPlaying());
        Assert.Null(jukebox.GetCurrentMusic()!.Clip);
    }

    [Fact]
    public void A_piece_goes_on_where_it_was_left_or_where_somebody_else_was_with_it()
    {
        // Its clip shares only the name with the jukebox's late, so the position cannot be handed
        // on by comparing instances.
        var theme = new GameObject("Theme").AddComponent<AudioSource>();
        theme.Clip = Clip("late");
        theme.Position = 5;
        jukebox.GoOnFrom(theme);
        jukebox.PlayMusic("late", 0);
        host.Step(3);
        Assert.InRange(jukebox.GetCurrentMusic()!.Position, 5, 6);
        jukebox.PlayMusic("wild", 0);
        // Six seconds of wild must not count for late, which goes on from where it stopped, a
        // little after 5.
        host.Step(60);
        jukebox.PlayMusic("late", 0);
        host.Step(3);
        Assert.InRange(jukebox.GetCurrentMusic()!.Position, 5, 6);
    }

    [Fact]
    public void A_sound_between_two_scenes_does_not_silence_the_next()
    {
        EngineObject.DestroyNow(jukebox.GameObject);
        // With the only jukebox destroyed, Inst still gives one to play on. It has to make way
        // once the next scene brings its own.
        Jukebox.Inst.PlaySFX("card");
        host.Step();
        var next = Make("Next", Clip("calm"));
        host.Step(2);
        Assert.Same(next, Jukebox.Inst);
        Assert.True(next.IsMusicPlaying());
    }

    [Fact]
    public void One_switch_turns_off_sound_and_music()
    {
        jukebox.SoundEnabled = false;
        host.Step();
        Assert.False(jukebox.MusicEnabled);
        Assert.False(jukebox.IsMusicPlaying());
        var form = new GameObject("Form", typeof(AudioSource)).AddComponent<PrivacyAudioManager>();
        form.Audio = form.GetComponent<AudioSource>()!;
        form.Audio.Clip = Clip("tap");
        form.PlayButtonDownSound();
        Assert.False(form.Audio.IsPlaying);
        // Asked for while music is off: nothing is heard, but wild is remembered and starts once
        // music is on again.
        jukebox.PlayMusic("wild");
        jukebox.MusicEnabled = true;
        host.Step(15);
        AssertPlays("wild");
    }

    [Fact]
    public void The_game_falls_silent_while_it_is_paused_and_mutes_are_counted()
    {
        window.IsMinimised = true;
        host.Step();
        // A second reason for silence besides the minimised window, so restoring the window alone
        // leaves the volume at 0.
        jukebox.GlobalMute();
        window.IsMinimised = false;
        host.Step();
        Assert.Equal(0, AudioListener.Volume);
        jukebox.GlobalMute(false);
        Assert.Equal(1, AudioListener.Volume);
        jukebox.GlobalMute();
        // The mute goes with the jukebox that held it, and without one minimising no longer has an
        // effect on the volume.
        EngineObject.DestroyNow(jukebox.GameObject);
        window.IsMinimised = true;
        host.Step();
        Assert.Equal(1, AudioListener.Volume);
    }

    [Fact]
    public void A_second_jukebox_hands_over_what_is_new_and_goes()
    {
        var second = Make("Second", Clip("calm"), Clip("new"));
        second.sfx = [];
        host.Step();
        Assert.False(second.Exists());
        Assert.True(jukebox.HasMusic("new"));
        AssertPlays("calm");
    }

    [Fact]
    public void All_cues_of_the_game_can_be_played()
    {
        TypeNames.Include(typeof(Jukebox).Assembly, "Jorn.V1_1");
        Resources.Provide(static name => Resources.HasFile($"sounds/{name}.ogg") ? AudioClip.Load(name) : null);
        EngineObject.DestroyNow(jukebox.GameObject);
        EngineObject.Instantiate(Resources.Load<GameObject>("jukebox"));
        host.Step();
        global::Engine.Clip.PlayCue("SFX_cardPlace", 1);
        Assert.True(Jukebox.Inst.PlaySFX("SFX_cardPlace")!.IsPlaying);
        Jukebox.Inst.PlayMusic("Music_happyDays");
        host.Step(2);
        AssertPlays("music/happy-days", Jukebox.Inst);

        // Only what nobody hears any more is let go.
        var track = Array.Find(Jukebox.Inst.music!, static track => track.id == "Music_happyDays")!.lazyClip!;
        // An unknown id changes nothing, so the clip stays loaded. Its asset goes only when
        // Music_title has taken over.
        Jukebox.Inst.PlayMusic("nothing");
        Assert.NotNull(track.asset);
        Jukebox.Inst.PlayMusic("Music_title", 0);
        host.Step(3);
        AssertPlays("music/title", Jukebox.Inst);
        Assert.Null(track.asset);
    }

    [Fact]
    public void The_next_piece_is_decoded_while_the_last_one_fades()
    {
        var device = new Device();
        AudioListener.Use(device);
        // The second jukebox hands its map over in the next step and goes.
        Make("Second").music = [new Jukebox.Music { id = "map", clip = AudioClip.Load("music/map") }];
        host.Step();
        jukebox.PlayMusic("map", 4);
        host.Step();
        AssertPlays("calm");
        // Decoding may run on another thread, so the test waits for it, up to five seconds.
        Assert.True(SpinWait.SpinUntil(() => device.HasDecoded, 5000));
    }

    private static AudioClip Clip(string name) => new(name, 1, 8000, new short[80000]);

    private static Jukebox Make(string name, params AudioClip[] tracks)
    {
        var owner = new GameObject(name, typeof(AudioSource), typeof(Jukebox));
        var made = owner.GetComponent<Jukebox>()!;
        // The id is the name of the clip, so tests can ask for a track and check what plays by the
        // same word.
        made.music = [.. tracks.Select(static clip => new Jukebox.Music { id = clip.Name, clip = clip })];
        made.initialMusic = "calm";
        return made;
    }

    private void AssertPlays(string clip, Jukebox? player = null) => Assert.Equal(clip, (player ?? jukebox).GetCurrentMusic()!.Clip?.Name);

    private sealed class Device : IAudioOutput
    {
        public bool HasDecoded { get; private set; }

        public bool Start(int rate, AudioFill fill) => true;

        public short[]? Decode(byte[] file)
        {
            HasDecoded = true;
            return null;
        }

        public void Dispose()
        {
        }
    }
}
