/// <summary>
/// Describes as data what a character does in one state, for a controller that reads it through the
/// interface. Three tests turn the play setting into random choice, looping and cycling, and
/// GetAnim uses the first of them. A setting that neither loops nor cycles plays once. Animations,
/// sounds and parameters are plain fields that read-only properties hand on.
/// </summary>
public enum CharacterStatePlayAnimSetting
{
    PlayRandomAnimWithLoop,
    PlayRandomAnimWithoutLoop,
    PlayFirstAnimWithLoop,
    PlayFirstAnimWithoutLoop,
    CycleAnimsRandomly,
    CycleAnimsInOrder,
}

public interface IBaseCharacterStateInfo
{
    IReadOnlyList<ICharacterAnimInfo> Animations { get; }

    IReadOnlyList<ICharacterSfxInfo> SoundEffects { get; }

    ICharacterStateConditionInfo Conditions { get; }

    CharacterStatePlayAnimSetting PlayAnimSetting { get; }

    /// <summary>The one to play now: by chance or the first, as the setting says.</summary>
    ICharacterAnimInfo? GetAnim();

    ICharacterAnimInfo? GetRandomAnimation();

    ICharacterSfxInfo? GetRandomSfxInfo();

    float GetDelay();

    bool ShouldGetRandomAnim();

    bool ShouldLoop();

    bool ShouldCycle();

    bool ShouldWaitForCurrentAnimationToFinish();

    bool ShouldCrossFade();
}

/// <summary>One thing that a character can do, as data: what it plays and how, with which sounds and parameters.</summary>
[Serializable]
public class BaseCharacterStateInfo : ElementWithInspectorName, IBaseCharacterStateInfo
{
    public CharacterAnimInfo[] animations = [];
    public CharacterSfxInfo[] soundEffects = [];
    public CharacterStateConditionInfo conditions = new();
    public CharacterStateDelayInfo? delay;
    /// <summary>
    /// Left alone it is PlayRandomAnimWithLoop, the member with the value 0.
    /// </summary>
    public CharacterStatePlayAnimSetting playAnimSetting;

    /// <summary>Otherwise whatever plays is cut short.</summary>
    public bool waitForCurrentAnimToFinish;
    public bool crossFade;

    public IReadOnlyList<ICharacterAnimInfo> Animations => animations;

    public IReadOnlyList<ICharacterSfxInfo> SoundEffects => soundEffects;

    public ICharacterStateConditionInfo Conditions => conditions;

    public CharacterStatePlayAnimSetting PlayAnimSetting => playAnimSetting;

    /// <summary>
    /// Null when the array is empty, whichever way is taken.
    /// </summary>
    public ICharacterAnimInfo? GetAnim() => ShouldGetRandomAnim() ? GetRandomAnimation() : animations.FirstOrDefault();

    public ICharacterAnimInfo? GetRandomAnimation() => OneOf(animations);

    public ICharacterSfxInfo? GetRandomSfxInfo() => OneOf(soundEffects);

    /// <summary>
    /// No delay object means no wait; a random delay is drawn anew on each call.
    /// </summary>
    public float GetDelay() => delay?.GetDelay() ?? 0;

    /// <summary>
    /// CycleAnimsRandomly counts too, since a random cycle calls GetAnim for every round;
    /// CycleAnimsInOrder goes by index instead.
    /// </summary>
    public bool ShouldGetRandomAnim() => playAnimSetting is CharacterStatePlayAnimSetting.PlayRandomAnimWithLoop
        or CharacterStatePlayAnimSetting.PlayRandomAnimWithoutLoop or CharacterStatePlayAnimSetting.CycleAnimsRandomly;

    /// <summary>
    /// Shares no setting with ShouldCycle, so a state does one or the other or plays once.
    /// </summary>
    public bool ShouldLoop() => playAnimSetting
        is CharacterStatePlayAnimSetting.PlayRandomAnimWithLoop or CharacterStatePlayAnimSetting.PlayFirstAnimWithLoop;

    public bool ShouldCycle() => playAnimSetting
        is CharacterStatePlayAnimSetting.CycleAnimsRandomly or CharacterStatePlayAnimSetting.CycleAnimsInOrder;

    public bool ShouldWaitForCurrentAnimationToFinish() => waitForCurrentAnimToFinish;

    public bool ShouldCrossFade() => crossFade;

    /// <summary>
    /// Null for a missing or empty array. The length is passed as a bound that must itself be left
    /// out: three choices allow the indices 0 to 2.
    /// </summary>
    private static T? OneOf<T>(T[]? choices) where T : class => choices is { Length: > 0 } ? choices[Chance.Range(0, choices.Length)] : null;
}
