using Jorn.V1_0;

/// <summary>A clip that an <see cref="AnimationPlayer"/> on the same object can play, with what follows it and what it raises on the way.</summary>
public partial class ClipState : DynamicDispatcher, IAnimationState
{
    public enum WrapMode
    {
        Default = 0,
        Once = 1,
        Loop = 2,
        PingPong = 4,

        /// <summary>Holds its last moment.</summary>
        ClampForever = 8,
    }

    /// <summary>Without one, the clip's name counts.</summary>
    public string overwriteName = "";
    public Clip? clip;

    /// <summary>Brings the clip when it is first needed: the one that the mixer of the named object holds.</summary>
    public LazyAsset? lazyClip;
    public WrapMode wrapMode = WrapMode.ClampForever;

    /// <summary>Below 0 the clip runs backwards from its end.</summary>
    public float speed = 1;
    public Transform? mixingTransform;
    public ClipBlend blendMode;
    public float defaultBlendTime = 0.1f;
    public string nextAnimation = "";
    public BlendData[] blendData = [];
    public float time;
    public float startTime;
    public EventData[]? eventData;

    private readonly Dictionary<string, BlendData> mBlendDict = [];
    private ClipMixer? mixer;
    private MixedClip? mAnimationState;
    private AnimationPlayer? player;
    private int mEnableCount;
    private float mTime;
    private bool mUpdated;
    private bool mSkipNotify;

    public event Action<ClipState>? onStart;

    public event Action<ClipState>? onEnd;

    public Clip? Clip => clip ?? (lazyClip.Exists() ? lazyClip.GetAsset<ClipMixer>()?.Clip : null);

    public override IEnumerable<string> ListDynamicEvents() =>
        eventData?.Select(static data => data.eventName).Where(static name => !string.IsNullOrEmpty(name)) ?? [];

    public void Initialize(ClipMixer mixer)
    {
        (this.mixer, player, mEnableCount) = (mixer, GetComponent<AnimationPlayer>(), 0);
        if (clip != null)
            Load();
        foreach (var data in blendData)
            if (data.from != null)
                mBlendDict.Add(data.from, data);
    }

    public string GetName() => overwriteName != "" ? overwriteName : clip?.Name ?? "";

    public void ClearWeight()
    {
        if (mAnimationState != null)
            mAnimationState.Weight = 0;
        mUpdated = false;
    }

    public void SetWeight(float weight)
    {
        if (mAnimationState != null)
            mAnimationState.Weight += weight;
    }

    public float GetBlendTime(IAnimationState? previousState) =>
        mBlendDict.TryGetValue(previousState?.GetName() ?? "", out var data) ? data.duration : defaultBlendTime;

    public bool IsPlaying() => mAnimationState is { IsEnabled: true };

    public void SetNormalizedTime(float time)
    {
        mTime = GetLength() * time;
        if (mAnimationState != null)
            mAnimationState.Time = mTime;
    }

    public float GetNormalizedTime() => GetLength() is var length && length > 0 ? GetTime() / length : 0;

    public float GetTime() => mAnimationState?.Time ?? 0;

    public float GetLength() => mAnimationState?.Clip.Length ?? 0;

    public float GetCurrentTime() => mAnimationState == null ? 0 : mTime;

    /// <summary>Always 0: the state drives the clip's time itself.</summary>
    public float GetCurrentSpeed() => 0;

    public IAnimationState? GetNextState() => this;

    public void SetLayer(int layer)
    {
        LoadOnDemand();
        if (mAnimationState != null)
            mAnimationState.Layer = layer;
    }

    public float GetCurrentWeight() => mAnimationState?.Weight ?? 0;

    public ClipState? GetClipState() => this;

    [Serializable]
    public class EventData
    {
        public string eventName = "";
        public float time;
    }
}

/// <summary>How long a state takes to blend in after a certain other one.</summary>
[Serializable]
public class BlendData
{
    public string? from;
    public float duration;
}
