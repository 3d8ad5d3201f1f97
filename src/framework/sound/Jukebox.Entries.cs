/// <summary>The tables of sounds and music.</summary>
public sealed partial class Jukebox
{
    private void ReadCues()
    {
        if (cues.Length == 0)
            return;
        var node = ContentNode.FromJson(cues, Resources.ReadBytes(cues));
        Dictionary<string, Cue> found = [];
        new Binder().Read(node, found.GetType(), value => found = (Dictionary<string, Cue>)value!);
        ArrayHelper.AddRange(ref sfx, [.. found.Where(static cue => !cue.Value.IsMusic).Select(static cue => cue.Value.ToEffect(cue.Key))]);
        ArrayHelper.AddRange(ref music, [.. found.Where(static cue => cue.Value.IsMusic).Select(cue => cue.Value.ToMusic(cue.Key, GameObject))]);
    }

    [Serializable]
    public class SoundEffect
    {
        public string id = "";
        public AudioClip? clip;

        /// <summary>0 is full volume, -1 is silence.</summary>
        public float volumeAdjust;

        /// <summary>How many more plays may sound while one is still sounding.</summary>
        public int repeatCount;

        /// <summary>The larger, the longer it is heard when there are too many.</summary>
        public int priority;

        public bool autoAssetBundled;
        public AudioBus bus;

        /// <summary>A play while it is still sounding changes nothing, where the usual sound begins again.</summary>
        public bool isWhole;

        /// <summary>Each play is varied by a factor between these, so that repeated sounds don't tire.</summary>
        public float lowestPitch = 1;
        public float highestPitch = 1;

        public float volume
        {
            get => volumeAdjust + 1;
            set => volumeAdjust = value - 1;
        }
    }

    [Serializable]
    public class Music
    {
        public string id = "";
        public AudioClip? clip;

        /// <summary>Loaded when the track is first played, and let go when the music moves on.</summary>
        public LazyAsset? lazyClip;

        public float volumeAdjust;
        public bool noLoop;
        public bool autoAssetBundled;

        public AudioClip? Clip => clip ?? lazyClip?.GetAsset<AudioClip>();

        public float volume
        {
            get => volumeAdjust + 1;
            set => volumeAdjust = value - 1;
        }
    }

    /// <summary>A sound with the sources that take turns in playing it.</summary>
    private sealed class AudioData
    {
        private const int NormalPriority = 128;

        private readonly AudioSource[] sources;
        private int nextToPlay;

        public AudioData(SoundEffect effect)
        {
            Effect = effect;
            sources = new AudioSource[1 + Math.Max(effect.repeatCount, 0)];
            for (var i = 0; i < sources.Length; i++)
            {
                var owner = new GameObject($"{effect.clip!.Name}_{i}");
                owner.Transform.SetParent(Inst.Transform, false);
                sources[i] = owner.AddComponent<AudioSource>();
                sources[i].Clip = effect.clip;
                sources[i].Volume = effect.volume;
                sources[i].Bus = effect.bus;
                sources[i].Priority = Math.Clamp(NormalPriority - effect.priority, 0, 255);
            }
        }

        public SoundEffect Effect { get; }

        public IReadOnlyList<AudioSource> Sources => sources;

        public AudioSource Next => sources[nextToPlay];

        public void Advance() => nextToPlay = (nextToPlay + 1) % sources.Length;
    }

    /// <summary>An entry of the file of cues, which is described beside it.</summary>
    private sealed class Cue
    {
        public string file = "";
        public float volume = 1;
        public float[] pitch = [1, 1];
        public string bus = "effects";
        public int overlap;
        public bool whole;
        public bool loop = true;

        public bool IsMusic => Bus == AudioBus.Music;

        private AudioBus Bus => Enum.Parse<AudioBus>(bus, true);

        public SoundEffect ToEffect(string id) => new()
        {
            id = id, clip = AudioClip.Load(file), bus = Bus, volume = volume, repeatCount = overlap, isWhole = whole, lowestPitch = pitch[0], highestPitch = pitch[^1],
        };

        public Music ToMusic(string id, GameObject owner)
        {
            var lazy = owner.AddComponent<LazyAsset>();
            lazy.resourcePath = file;
            return new Music { id = id, lazyClip = lazy, volume = volume, noLoop = !loop };
        }
    }
}
