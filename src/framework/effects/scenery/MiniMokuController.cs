/// <summary>One of the villagers, who dance at their party and sleep without one. Singers hold a tone for as long as they are touched.</summary>
public class MiniMokuController : Component, IPointerDownHandler, IPointerUpHandler
{
    private const float ToneVolume = 0.75f;
    private const float TonePitch = 1.25f;
    private const float ToneFade = 0.125f;

    public Animator? mMokuAnim;

    /// <summary>From the start.</summary>
    public bool isDanceOn;
    public mMokuType mokuType;
    public EventCallback onTouch = new();

    public enum mMokuType
    {
        Male,
        Female,
        Kid,
        MaleSing,
        FemaleSing,
        KidSing,
        Moku,
        FireGuy,
    }

    /// <summary>
    /// Null for all who don't sing, so it also serves as the test for singers.
    /// </summary>
    private string? Tone => mokuType switch
    {
        mMokuType.MaleSing => "SFX_tone1",
        mMokuType.FemaleSing => "SFX_tone2",
        mMokuType.KidSing => "SFX_tone3",
        _ => null,
    };

    /// <summary>
    /// The upper bound is left out, so this picks dance1 or dance2.
    /// </summary>
    public void PlayRandomDance() => AnimatorHelper.PlayAnimation(mMokuAnim, $"dance{Chance.Range(1, 3)}");

    /// <summary>
    /// Picks from dance2 to dance4.
    /// </summary>
    public void PlayMokuDance() => AnimatorHelper.PlayAnimation(mMokuAnim, $"dance{Chance.Range(2, 5)}");

    public void PlayFireDance() => AnimatorHelper.PlayAnimation(mMokuAnim, "danceFire");

    /// <summary>
    /// Singers don't dance when the party starts: a sleeping one wakes up, any other goes idle and
    /// waits for a touch.
    /// </summary>
    public void SingersReady() => PlayAt(AnimatorHelper.IsAnimationStatePlaying(mMokuAnim, "sleep") ? "wakeUp" : "idle", 0.25f);

    /// <summary>
    /// Singers are told by their tone, Moku and FireGuy by their type; the other three types get a
    /// random dance.
    /// </summary>
    public void SetPartyOn()
    {
        Listen(true);
        if (Tone != null)
            SingersReady();
        else if (mokuType == mMokuType.Moku)
            PlayMokuDance();
        else if (mokuType == mMokuType.FireGuy)
            PlayFireDance();
        else
            PlayRandomDance();
    }

    /// <summary>
    /// Touch is switched off first, so a sleeper isn't made to sing.
    /// </summary>
    public void SetPartyOff()
    {
        Listen(false);
        if (mokuType == mMokuType.Moku)
            PlayAt("sleep", 0.75f);
        else
            PlayAt("fallAsleep", 0.5f);
    }

    public void OnPointerDown(PointerEvent data)
    {
        // Raised for every type, before those without a tone drop out.
        onTouch.Invoke();
        if (Tone is not { } tone)
            return;
        PlayAt("sing", 0);
        // The loop sounds until OnPointerUp fades out the same tone, so both must find the same
        // mokuType.
        Jukebox.InstNoCreate?.PlaySFXLoop(tone, ToneVolume, TonePitch);
    }

    public void OnPointerUp(PointerEvent data)
    {
        if (Tone is not { } tone)
            return;
        // SetPartyOn doesn't set isDanceOn, so a singer goes back to dancing only if the scene or
        // other code turned it on.
        if (isDanceOn)
            PlayRandomDance();
        else
            PlayAt("idle", 0.25f);
        Jukebox.InstNoCreate?.FadeOutSFX(tone, ToneFade);
    }

    protected override void OnFirstStep()
    {
        // Otherwise no animation is started here, and the animator stays in the state it begins
        // with.
        if (isDanceOn)
            PlayRandomDance();
    }

    /// <summary>
    /// A villager without a PointerArea is passed over silently.
    /// </summary>
    private void Listen(bool on) => GetComponent<PointerArea>()?.Enabled = on;

    private void PlayAt(string state, float time) => AnimatorHelper.PlayAnimation(mMokuAnim, state, 0, time);
}
