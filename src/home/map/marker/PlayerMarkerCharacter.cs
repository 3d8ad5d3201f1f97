/// <summary>A character that stands for the player on the maps of events.</summary>
[CanUnloadPrefabInstance]
public class PlayerMarkerCharacter : Component, IPlayerMarkerCharacter
{
    /// <summary>
    /// The character that exists now, set in OnCreated; loading counts as done once it is there.
    /// </summary>
    private static PlayerMarkerCharacter? _inst;
    private static Action<IPlayerMarkerCharacter>? _onFinishShowCallBack;
    /// <summary>
    /// The placeholder in use and the one last asked for. Both are kept so that Unload can clear
    /// either.
    /// </summary>
    private static PrefabInstance? _currentPrefabInstance;
    private static PrefabInstance? _futurePrefabInstance;

    public GameObject? characterGO;
    public Animator? animator;

    /// <summary>Plays the clips of a character without an animator.</summary>
    [OptionalReference]
    public AnimationPlayer? animationPlayer;
    public PlayerMarkerAnimData? animData;

    private JumpingState _jumpState;

    public enum JumpingState
    {
        UNKNOWN = 0,
        START = 1,
        MIDDLE = 2,
        END = 3,
    }

    public GameObject CharacterGO => characterGO.OrNull() ?? GameObject;

    public IPlayerMarkerAnimData? AnimData => animData.OrNull();

    public static void LoadAndCall(PrefabInstance placeholder, Action<PlayerMarkerCharacter?> action, bool callOnFailure,
        bool activityIndicator, Action<IPlayerMarkerCharacter>? onFinishShowCallBack)
    {
        // Kept in a static field because the character that will call it, through TellLoaded, may
        // not exist yet.
        _onFinishShowCallBack = onFinishShowCallBack;
        if (!_currentPrefabInstance.Exists())
            _currentPrefabInstance = placeholder;
        _futurePrefabInstance = placeholder;
        // The character is looked up only when the action runs, since it registers itself while
        // being created.
        PrefabInstance.InstantiatePrefabInstance(_currentPrefabInstance, typeof(PlayerMarkerCharacter), static () => _inst.Exists(),
            () => action(_inst.OrNull()), callOnFailure, activityIndicator);
    }

    public static void Unload()
    {
        _currentPrefabInstance.OrNull()?.UnInstantiate();
        // Both fields often hold the same placeholder, which is to be cleared just once.
        if (_futurePrefabInstance != _currentPrefabInstance)
            _futurePrefabInstance.OrNull()?.UnInstantiate();
        _currentPrefabInstance = _futurePrefabInstance = null;
    }

    public void TellLoaded() => _onFinishShowCallBack?.Invoke(this);

    public void PlayAnim(string? anim)
    {
        if (string.IsNullOrEmpty(anim))
            return;
        // An animator takes precedence. The animation player is asked only without one, and a clip
        // it doesn't know changes nothing.
        if (animator.Exists())
            AnimatorHelper.PlayAnimation(animator, anim);
        else if (animationPlayer.Exists() && animationPlayer.GetAnimationIfExists(anim) is { } clip)
            animationPlayer.BlendTo(clip);
    }

    public void PlayRandomIdleOrDanceAnim()
    {
        // It has landed, so the next jump plays anew.
        _jumpState = JumpingState.UNKNOWN;
        // Idle and dance are equally likely, however many clips each has. If the chosen list is
        // empty, the present animation goes on.
        var list = Chance.Range(0, 2) == 0 ? animData.OrNull()?.idleAnims : animData.OrNull()?.danceAnims;
        if (list is { Length: > 0 })
            PlayAnim(list[Chance.Range(0, list.Length)]);
    }

    public void PlayJumpAnim(Vector2 startPos, float jumpTime, bool ignoreJumpTime, bool jumpInPlace)
    {
        if (!animData.Exists())
            return;
        // Without clips for the middle there are no phases: the start clip is asked for on each
        // call and the state stays untouched.
        if (animData.jumpMidLeftAnimName.Length == 0 && animData.jumpMidRightAnimName.Length == 0)
        {
            PlayAnim(animData.jumpStartAnimName);
            return;
        }
        // Called at each step of a jump, yet each clip is to start once, so the state only moves
        // forward. With limits of 0.3 and 0.7, the first call plays the start, a share above 0.3
        // the middle and one above 0.7 the end. END then has no case and holds until the landing
        // resets the state.
        switch (_jumpState)
        {
            case JumpingState.UNKNOWN or JumpingState.START:
                _jumpState = JumpingState.START;
                if (ignoreJumpTime)
                    PlayAnim(animData.jumpStartAnimName);
                else if (jumpTime > animData.jumpStartEndPercentage)
                {
                    _jumpState = JumpingState.MIDDLE;
                    // A start to the right of the anchor means moving left. A jump in place has no
                    // direction, so it passes through this phase without a clip.
                    if (!jumpInPlace)
                        PlayAnim(startPos.x > 0 ? animData.jumpMidLeftAnimName : animData.jumpMidRightAnimName);
                }
                break;
            case JumpingState.MIDDLE when ignoreJumpTime || jumpTime > animData.jumpMidEndPercentage:
                _jumpState = JumpingState.END;
                PlayAnim(animData.jumpEndAnimName);
                break;
        }
    }

    protected override void OnCreated()
    {
        _inst = this;
        // The load callback may report the same character too; the controller ignores this
        // registration if it already has it.
        this.RunAfterBarrier(() => Locator.Inst.GetRequiredService<IPlayerMarkerController>().RegisterCharacter(this));
    }

    protected override void OnDestroyed()
    {
        // A newer character may have taken the field already and must keep it.
        if (_inst == this)
            _inst = null;
    }
}
