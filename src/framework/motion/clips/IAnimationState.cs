/// <summary>What a layer of an <see cref="AnimationPlayer"/> can hold: a clip, or the way from one state to another.</summary>
public interface IAnimationState
{
    void Initialize(ClipMixer mixer);

    string GetName();

    void ClearWeight();

    /// <summary>Adds to the weight, as a clip may be held in several places.</summary>
    void SetWeight(float weight);

    /// <summary>Lets a frame pass; answers what takes this state's place, which may be itself or nothing.</summary>
    IAnimationState? UpdateState(TimeCategory timeType);

    /// <summary>The seconds in which it blends in after another state.</summary>
    float GetBlendTime(IAnimationState? previousState);

    /// <summary>Counted: it stays enabled until all who enabled it have let it go.</summary>
    void SetEnable(bool enable);

    bool IsPlaying();

    void SetNormalizedTime(float time);

    float GetNormalizedTime();

    float GetTime();

    float GetLength();

    /// <summary>The state that it is heading to.</summary>
    IAnimationState? GetNextState();

    void SetLayer(int layer);

    float GetCurrentWeight();

    /// <summary>None for a transition.</summary>
    ClipState? GetClipState();
}
