/// <summary>
/// Plays sounds and music by name. One jukebox is current at a time; one that a later scene brings along hands it what it has. Both
/// switches of the player are one preference, so turning off the sound turns off the music.
/// </summary>
public sealed partial class Jukebox : Component
{
    public const float kDefaultMusicBlendTime = 1.2f;

    private const string MutePreference = "mute";

    private static Jukebox? sInst;

    public SoundEffect[]? sfx;
    public Music[]? music;

    /// <summary>A file of cues, below the content folder, that adds to both tables.</summary>
    public string cues = "";

    public string initialMusic = "default";

    private Dictionary<string, AudioData>? mIdToData;
    private Dictionary<string, Music>? mIdToMusic;
    private int mMuteCount;
    private int mMuteSfxCount;
    private int mPauseSFX;

    // Who plays something while a program is taken down makes one that is not taken down with it.
    static Jukebox() => FrameSystems.AddReset(static () => sInst = null);

    /// <summary>Makes one without sounds if there is none.</summary>
    public static Jukebox Inst
    {
        get
        {
            if (!sInst.Exists())
                sInst = new GameObject("Empty_Jukebox").AddComponent<Jukebox>();
            return sInst;
        }
    }

    public static Jukebox? InstNoCreate => sInst.OrNull();

    public bool MusicEnabled
    {
        get => IsAudible;
        set => IsAudible = value;
    }

    public bool SoundEnabled
    {
        get => IsAudible;
        set => IsAudible = value;
    }

    /// <summary>Answers false once one of several mutes was taken back.</summary>
    public bool IsSoundMuted { get; private set; }

    /// <summary>Whether the player wants to hear anything; also for sources that play without a jukebox.</summary>
    internal static bool IsAudible
    {
        get => Preferences.GetInt(MutePreference) == 0;
        set => Preferences.SetInt(MutePreference, value ? 0 : 1);
    }

    private bool IsEmpty => sfx == null && music == null && cues.Length == 0;

    public bool HasSound(string name) => mIdToData?.ContainsKey(name) == true;

    public bool HasMusic(string name) => mIdToMusic?.ContainsKey(name) == true;

    public bool IsIPodMusicPlaying() => false;

    /// <summary>Silences everything; counted.</summary>
    public void GlobalMute(bool flag = true)
    {
        if (flag)
        {
            if (mMuteCount++ == 0)
                AudioListener.Volume = 0;
        }
        else
        {
            if (mMuteCount < 1)
                return;
            if (--mMuteCount == 0)
                AudioListener.Volume = 1;
        }
        IsSoundMuted = flag;
    }

    /// <summary>One that was made only because somebody asked for a sound between two scenes gives way, or all after it would be silent.</summary>
    protected override void OnEnabled()
    {
        if (sInst.Exists() && sInst.IsEmpty)
            Destroy(sInst.GameObject);
        else if (sInst.Exists() && sInst.IsActiveAndEnabled)
            return;
        sInst = this;
        Clip.PlayCue = static (cue, pitch) => InstNoCreate?.PlaySFX(cue, pitch);
    }

    protected override void OnFirstStep()
    {
        if (sInst.Exists() && sInst != this)
        {
            MergeIntoMainJukebox();
            return;
        }
        if (mIdToData == null)
        {
            ReadCues();
            (mIdToData, mIdToMusic) = ([], []);
            mMusicSource = GetComponent<AudioSource>();
            StoreIdMaps(true);
        }
        if (HasMusic(initialMusic))
            PlayMusic(initialMusic);
        SystemPause.Inst.onPause += GlobalMute;
    }

    protected override void OnStep() => FollowMusicSwitch();

    protected override void OnDestroyed()
    {
        if (SystemPause.InstExists)
            SystemPause.Inst.onPause -= GlobalMute;
        // Whoever has asked for silence can't take it back from the next one.
        if (mMuteCount > 0)
            AudioListener.Volume = 1;
        if (sInst == this)
            sInst = null;
    }

    /// <summary>The first entry of a name counts.</summary>
    private void StoreIdMaps(bool warnOnDuplicate)
    {
        foreach (var effect in sfx ?? [])
            if (effect.clip != null && HasSound(effect.id))
                Warn("sound", effect.id);
            else if (effect.clip != null)
                mIdToData!.Add(effect.id, new AudioData(effect));
        foreach (var track in music ?? [])
            if ((track.clip != null || track.lazyClip != null) && !mIdToMusic!.TryAdd(track.id, track))
                Warn("music", track.id);

        void Warn(string kind, string id)
        {
            if (warnOnDuplicate)
                Log.Warning($"duplicate {kind} ID in jukebox! {id}");
        }
    }

    private void MergeIntoMainJukebox()
    {
        var main = sInst!;
        // Most scenes bring the same file.
        if (cues != main.cues)
            ReadCues();
        if (sfx != null && main.sfx != null)
            ArrayHelper.AddRange(ref main.sfx, sfx);
        if (music != null && main.music != null)
            ArrayHelper.AddRange(ref main.music, music);
        if (main.mIdToData != null)
            main.StoreIdMaps(false);
        Destroy(GameObject);
    }
}
