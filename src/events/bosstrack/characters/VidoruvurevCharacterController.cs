/*
 * Puts a character into the state that belongs to a moment, with its position, scale, rotation,
 * animation and sound. The constructor gathers the entries that fit the event's theme into a table
 * by state, registers with the character manager and starts a character on a node in its default
 * state. Both ways to change the state go through TryBegin, which refuses a state without an
 * entry. Dispose takes the controller off the manager and leaves the view alone; Unload does the
 * reverse.
 */
using System.Collections;

/// <summary>Has a character do what belongs to a moment.</summary>
public sealed class VidoruvurevCharacterController : IDisposable
{
    private readonly VidoruvurevCharacterView view;
    private readonly IVidoruvurevCharacterManager characterManager;
    private readonly Dictionary<VidoruvurevCharacterState, VidoruvurevCharacterStateInfo> infos = [];

    public VidoruvurevCharacterController(VidoruvurevCharacterView view, IVidoruvurevCharacterManager characterManager,
        IVidoruvurevEventDataProvider eventDataProvider, int nodeIndex)
    {
        (this.view, this.characterManager, NodeIndex) = (view, characterManager, nodeIndex);
        var theme = eventDataProvider.GetCurrentEventHazardTheme();
        // A later entry for the same state replaces an earlier one, so the order in the view
        // counts. In an Ice event a general entry followed by an Ice entry gives the Ice one; the
        // other way round, the general one stays.
        foreach (var info in view.characterStateInfos)
            if (info.ThemeSpecific == VidoruvurevHazardTheme.Unknown || info.ThemeSpecific == theme)
                infos[info.state] = info;
        characterManager.AddCharacterController(this);
        if (IsInNode)
            ChangeState(VidoruvurevCharacterState.Default);
    }

    public VidoruvurevCharacter Character => view.character;

    public Transform CharacterTransform => view.Transform;

    public VidoruvurevCharacterState CurrentState { get; private set; }

    public int NodeIndex { get; }

    /// <summary>
    /// A character with a negative index gets no state on creation, so it waits for its first
    /// ChangeState.
    /// </summary>
    public bool IsInNode => NodeIndex >= 0;

    /// <summary>
    /// Goes past TryBegin: no entry is applied, and the look is left to the view's own reset.
    /// </summary>
    public void ResetCharacter()
    {
        CurrentState = VidoruvurevCharacterState.Default;
        view.ResetCharacter();
    }

    /// <summary>A moment without an entry leaves the character as it is.</summary>
    public void ChangeState(VidoruvurevCharacterState state) => TryBegin(state);

    public IEnumerator DoChangeStateAndWaitForAnimationComplete(VidoruvurevCharacterState state)
    {
        // Ends at once when there is no entry or no animator, so a waiting sequence isn't held up.
        if (!TryBegin(state) || !view.animator.Exists())
            yield break;
        // The new state is reported from the next frame on.
        yield return null;
        // Checked again, because the view can be destroyed during the frame just waited for.
        if (view.Exists())
            yield return view.animator.StateOn(0).Length;
    }

    public void Unload() => view.Unload();

    public void Dispose() => characterManager.RemoveCharacterController(this);

    private bool TryBegin(VidoruvurevCharacterState state)
    {
        if (!view.Exists() || !infos.TryGetValue(state, out var info))
            return false;
        // Set only after the check above, so a refused change leaves the old state in place.
        CurrentState = state;
        view.Init(info.CharacterPosition, info.CharacterScale, info.CharacterRotation);
        view.Show();
        if (info.AnimationName.Length > 0)
            AnimatorHelper.PlayAnimation(view.animator, info.AnimationName);
        // An entry without sounds stays silent; the check also keeps the random pick from indexing
        // an empty list.
        if (info.SoundEffects.Length > 0)
        {
            var sound = info.SoundEffects[Chance.Range(0, info.SoundEffects.Length)];
            view.PlaySfx(sound.SfxName, sound.SfxDelay);
        }
        return true;
    }
}
