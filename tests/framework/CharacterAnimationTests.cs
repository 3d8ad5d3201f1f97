/*
 * Checks the two ways a character moves: named states of an Animator, chosen by a state
 * controller, and clips that an AnimationPlayer blends on the body. Steps of a tenth of a second
 * drive both. The clips move only the body's x, so its place tells which clip is playing and how
 * far a blend has come.
 */
namespace Tests.Framework;

public sealed class CharacterAnimationTests : IDisposable
{
    private readonly GameHost host = new(static services => services.AddFactory(static _ => Neutral.Of<IBarrierService>()));
    private readonly GameObject body = new("Body");

    public void Dispose() => host.Dispose();

    /// <summary>The states last 0.2 s each.</summary>
    [Fact]
    public void A_character_takes_its_animations_in_turns_until_it_is_stopped()
    {
        // Registers the states under the name by which Load fetches them below.
        AnimatorStates.Parse("turns", """
            <animator base="none" start="rest"><state name="rest"/><state name="a" length="0.2"/><state name="b" length="0.2"/><state name="none"/></animator>
            """);
        // The body stays off until the animator has its states and the view its animator, since
        // both wake when it is switched on.
        body.SetActive(false);
        var animator = body.AddComponent<Animator>();
        animator.States = AnimatorStates.Load("turns");
        var view = body.AddComponent<BaseCharacterStateView>();
        view.animator = animator;
        body.SetActive(true);
        var played = new List<string>();
        animator.StateEntered += (state, _) => played.Add(state.Name);
        var controller = new Controller(view);

        controller.Play(CharacterStatePlayAnimSetting.CycleAnimsInOrder, "a", "b");
        host.Step(12);
        // Twelve steps have time for more than four states of 0.2 s. Only the first four are
        // compared, so the test does not hang on the exact frame of each change.
        Assert.Equal(["a", "b", "a", "b"], played.Take(4));

        // Neither an animation of no length nor one that is missing holds the game up.
        controller.Play(CharacterStatePlayAnimSetting.PlayFirstAnimWithLoop, "none");
        controller.Play(CharacterStatePlayAnimSetting.PlayFirstAnimWithLoop, "missing");
        host.Step(5);
        // Forgets what was entered so far, so that the list below shows only the animation played
        // once.
        played.Clear();
        var isDone = false;
        controller.Play(CharacterStatePlayAnimSetting.PlayFirstAnimWithoutLoop, () => isDone = true, "a");
        // Three times the length of the state: time enough for a second round, which must not
        // come.
        host.Step(6);
        Assert.True(isDone);
        Assert.Equal(["a"], played);
        Assert.Empty(host.Exceptions);
    }

    [Fact]
    public void Clips_blend_raise_events_and_lead_on()
    {
        body.SetActive(false);
        var player = body.AddComponent<AnimationPlayer>();
        var walk = Add("walk", 0, 4);
        (walk.wrapMode, walk.eventData) = (ClipState.WrapMode.Loop, [new() { eventName = "step", time = 0.1f }]);
        var jump = Add("jump", 8, 8);
        (jump.nextAnimation, jump.defaultBlendTime) = ("walk", 0.4f);
        // Set while the body is off, so walk begins by itself when the player wakes.
        player.defaultAnimation = "walk";
        body.SetActive(true);
        var (steps, ends) = (0, 0);
        walk.Subscribe("step", _ => steps++);
        player.onAnimEnd += _ => ends++;

        // In 1.3 seconds the looping walk passes the event at 0.1 and again at 1.1.
        host.Step(13);
        Assert.Equal(2, steps);
        player.BlendTo("jump");
        var transition = player.GetCurrentAnimation(AnimationPlayer.Layer.Base);
        player.BlendTo("jump");
        // Asking again for the clip that is already being blended in must not start the blend
        // anew.
        Assert.Same(transition, player.GetCurrentAnimation(AnimationPlayer.Layer.Base));
        host.Step(3);
        // Still inside the blend of 0.4 s, so x lies between the walk, at most 4, and the jump,
        // which stays at 8.
        Assert.InRange(body.Transform.LocalPosition.x, 4, 5.5f);
        host.Step(4);
        Assert.Equal(8, body.Transform.LocalPosition.x, 3);
        host.Step(10);
        // The jump lasts one second and then leads on to walk. Its end is the only one told: the
        // loop's own turns do not count as ends.
        Assert.Equal(("walk", 1), (player.CurrentAnimState!.GetName(), ends));

        // Pauses are counted, so one Unpause after two leaves the body where it stands.
        player.Pause();
        player.Pause();
        player.Unpause();
        var place = body.Transform.LocalPosition.x;
        host.Step(3);
        Assert.Equal(place, body.Transform.LocalPosition.x);
        Assert.Empty(host.Exceptions);
    }

    [Fact]
    public void A_clip_stays_of_use_when_one_of_the_characters_that_share_it_is_gone()
    {
        var player = body.AddComponent<AnimationPlayer>();
        var own = Add("walk", 0, 4);
        // The body is already on, so its player has woken without this clip, and the clip is tied
        // to the mixer by hand.
        own.Initialize(body.GetComponent<ClipMixer>()!);
        var other = new GameObject("Other");
        other.SetActive(false);
        // Both characters hold the same Clip object, not copies. This state has no name of its own
        // and is found by the clip's name, walk.
        other.AddComponent<ClipState>().clip = own.clip;
        var otherPlayer = other.AddComponent<AnimationPlayer>();
        other.SetActive(true);

        player.BlendTo(own);
        player.Stop(AnimationPlayer.Layer.Base);
        // Destroy takes effect with the next step, so the second character begins only when the
        // first is really gone.
        EngineObject.Destroy(body);
        host.Step();
        otherPlayer.BlendTo("walk");
        host.Step(5);
        Assert.True(otherPlayer.GetAnimation("walk")!.IsPlaying());
        // Having left 0 shows that the shared clip still moves the body and is not merely reported
        // as playing.
        Assert.InRange(other.Transform.LocalPosition.x, 0.1f, 4);
        Assert.Empty(host.Exceptions);
    }

    /// <summary>
    /// Makes a clip of one second that moves x evenly between two values: from 0 to 4 it is at 2
    /// after half a second. With equal values the body stands still, as in the jump.
    /// </summary>
    private ClipState Add(string name, float from, float to)
    {
        var state = body.AddComponent<ClipState>();
        state.overwriteName = name;
        state.clip = new Clip
        {
            Name = name,
            Length = 1,
            Tracks = [new() { Member = "position", Count = 2, Keys = [Key(0, from), Key(1, to)] }],
        };
        return state;

        static ClipKey Key(float time, float x) => new(time, new Vector4(x, 0, 0, 0), Eases.Linear);
    }

    /// <summary>
    /// Opens the base class's PlayAnimation to the tests and turns plain names into the animation
    /// list it expects. The callback may be null.
    /// </summary>
    private sealed class Controller(IBaseCharacterStateView view)
        : BaseCharacterStateController<IBaseCharacterStateView>(view, global::UpdateMgr.Inst, Neutral.Of<ICustomLogger>())
    {
        public void Play(CharacterStatePlayAnimSetting setting, params string[] names) => Play(setting, null, names);

        public void Play(CharacterStatePlayAnimSetting setting, Action? whenDone, params string[] names) => PlayAnimation(
            new BaseCharacterStateInfo { playAnimSetting = setting, animations = [.. names.Select(static name => new CharacterAnimInfo { animName = name })] },
            whenDone);
    }
}
