/*
 * Carries out on the engine's objects what a controller decides: showing, placing, sounds and
 * animator states. The view's own transform takes the position, scale and rotation of a state,
 * while characterGO is the body that is shown and hidden. OnCreated records the parent and the
 * body's pose, and Init and ResetCharacter rely on it having run. Playing is a sequence that
 * starts an animation if needed and then waits frame by frame for its end; sounds run apart from
 * it, with the last name remembered.
 */
using System.Collections;

public interface IBaseCharacterStateView : IMonobehaviorView
{
    Transform CharacterTransform { get; }

    Animator? Animator { get; }

    void Show();

    void Hide();

    void Unload();

    void Init();

    void StopSfx();

    IEnumerator DoPlaySfx(string? sfxName, float delay);

    IEnumerator DoPlayAnimationAndWaitForAnimationComplete(string animName, bool shouldCrossFade);

    IEnumerator DoWaitForAnimationComplete(string? animName);

    void ResetCharacter();

    string CharacterId { get; }

    void SetPosition(Vector3 pos);

    void SetScale(Vector3 scale);

    /// <summary>In degrees.</summary>
    void SetRotation(Vector3 rot);

    void SetAnimBool(string condition, bool value);

    void SetAnimInt(string condition, int value);

    void SetAnimFloat(string condition, float value);

    void SetAnimTrigger(string trigger);

    bool CanPlayAnimations();

    void ResetAnimator();
}

/// <summary>The body of a character that its controller animates by data.</summary>
public class BaseCharacterStateView : MonobehaviorView, IBaseCharacterStateView
{
    public string characterId = "";
    public GameObject? characterGO;
    public Animator? animator;
    public float crossFadeNormalizedTimeDuration = 0.015f;
    public float crossFadeNormalizedTransitionTime = 0.015f;

    /// <summary>
    /// Pose of characterGO within its parent, not of the view itself.
    /// </summary>
    private Vector3 _defaultCharacterPos;
    private Vector3 _defaultCharacterScale;
    private Quaternion _defaultCharacterRot;
    private string _sfxName = "";
    private Transform? _defaultParent;
    private JukeboxSFXCaller? _jukebox;
    /// <summary>
    /// Handle of the animation started last, kept so that ResetAnimator can stop it.
    /// </summary>
    private CoroutineHandle? _animCoroutineHandle;

    public virtual Transform CharacterTransform => Transform;

    public virtual Animator? Animator => animator.OrNull();

    public virtual string CharacterId => characterId;

    public virtual void Show() => characterGO.OrNull()?.SetActive(true);

    public virtual void Hide() => characterGO.OrNull()?.SetActive(false);

    public virtual void Unload() => PrefabInstance.UnloadInstance(this);

    public virtual void Init()
    {
        ResetCharacterObject();
        StopSfx();
    }

    public virtual void StopSfx()
    {
        if (_sfxName != "" && _jukebox.Exists())
            _jukebox.StopSFX(_sfxName);
    }

    public virtual IEnumerator DoPlaySfx(string? sfxName, float delay)
    {
        if (string.IsNullOrEmpty(sfxName))
            yield break;
        yield return delay;
        // The old sound goes on through the delay. It must be stopped before _sfxName changes, as
        // StopSfx goes by that name.
        StopSfx();
        _sfxName = sfxName;
        if (_jukebox.Exists())
            _jukebox.PlaySFX(sfxName);
    }

    public virtual IEnumerator DoPlayAnimationAndWaitForAnimationComplete(string animName, bool shouldCrossFade)
    {
        if (!animator.Exists())
            yield break;
        // An animation that already plays is not started again; only its end is awaited.
        if (!AnimatorHelper.IsAnimationPlaying(animator, animName))
            _animCoroutineHandle = AnimatorHelper.PlayAnimation(animator, animName, -1, 0, crossFade: shouldCrossFade,
                crossFadeNormalizedTransitionTimeDuration: crossFadeNormalizedTimeDuration,
                crossFadeNormalizedTransitionTime: crossFadeNormalizedTransitionTime);
        yield return DoWaitForAnimationComplete(animName);
    }

    /// <summary>Waits for the state to come and to end. One that the animator lacks is over.</summary>
    public virtual IEnumerator DoWaitForAnimationComplete(string? animName)
    {
        // A state that the animator lacks would never come, and the loop below would wait for
        // ever.
        if (string.IsNullOrEmpty(animName) || !animator.Exists() || animator.States.Find(animName) == null)
            yield break;
        // A started state may take some frames to become current, so its end cannot be tested
        // straight away. If the animator goes, this wait ends.
        while (animator.Exists() && !AnimatorHelper.IsAnimationStatePlaying(animator, animName))
            yield return null;
        // Leaving the state counts as its end too, so a change to another animation does not hold
        // up the waiting sequence.
        while (AnimatorHelper.IsAnimationStatePlaying(animator, animName) && !AnimatorHelper.IsAnimationStateDonePlaying(animator, 0))
            yield return null;
    }

    /// <summary>Back to where it came from, and out of sight until it is shown again.</summary>
    public virtual void ResetCharacter()
    {
        // The parent comes first, since the local position and scale set next are relative to it.
        Transform.SetParent(_defaultParent.OrNull());
        (Transform.LocalPosition, Transform.LocalScale) = (Vector3.zero, Vector3.one);
        ResetCharacterObject();
    }

    public virtual void SetPosition(Vector3 pos) => Transform.LocalPosition = pos;

    public virtual void SetScale(Vector3 scale) => Transform.LocalScale = scale;

    public virtual void SetRotation(Vector3 rot) => Transform.LocalEulerAngles = rot;

    public virtual void SetAnimBool(string condition, bool value) => Animator?.SetBool(condition, value);

    public virtual void SetAnimInt(string condition, int value) => Animator?.SetInt(condition, value);

    public virtual void SetAnimFloat(string condition, float value) => Animator?.SetFloat(condition, value);

    public virtual void SetAnimTrigger(string trigger) => Animator?.SetTrigger(trigger);

    /// <summary>
    /// Loops and cycles ask this before each round and end when it turns false.
    /// </summary>
    public virtual bool CanPlayAnimations() => animator.Exists() && animator.Enabled;

    public virtual void ResetAnimator()
    {
        if (!animator.Exists())
            return;
        animator.Rebind();
        _animCoroutineHandle?.StopIncludingAllWaitHandles();
        animator.Speed = 1;
        animator.Evaluate(0);
    }

    /// <summary>
    /// Starts from the beginning even if the animation is playing already, unlike
    /// DoPlayAnimationAndWaitForAnimationComplete.
    /// </summary>
    public void ResetAnimation(string animName) => Animator?.Play(animName, -1, 0);

    protected override void RegisterController()
    {
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _defaultParent = Transform.Parent;
        _jukebox = GetComponent<JukeboxSFXCaller>();
        // Without a body no pose is recorded, and the same test in ResetCharacterObject keeps the
        // unset one from being applied.
        if (!characterGO.Exists())
            return;
        var body = characterGO.Transform;
        (_defaultCharacterPos, _defaultCharacterScale, _defaultCharacterRot) = (body.LocalPosition, body.LocalScale, body.LocalRotation);
    }

    private void ResetCharacterObject()
    {
        if (!characterGO.Exists())
            return;
        // Hidden before it is moved, so the jump back is not seen.
        characterGO.SetActive(false);
        var body = characterGO.Transform;
        (body.LocalPosition, body.LocalScale, body.LocalRotation) = (_defaultCharacterPos, _defaultCharacterScale, _defaultCharacterRot);
    }
}
