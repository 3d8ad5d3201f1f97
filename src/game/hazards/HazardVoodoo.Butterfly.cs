/*
 * Shows the voodoo card, lets a butterfly fly off when it is cleared, and pays the player who
 * touches it. PlayVoodooHazardVanish starts the main sequence, which launches ButterflyMovement,
 * listens for touches, drops the card and waits for the flight to end. Two watchers run beside the
 * flight: one freezes the animator while the game is paused, the other notices when the butterfly
 * has left the screen. A catch sets isCaught, which holds the main sequence until Catch stops it.
 * ResetVoodoo is registered for the end of that sequence and puts everything back.
 */
using System.Collections;

/// <summary>The card's appearance, and the butterfly that leaves it.</summary>
public partial class HazardVoodoo
{
    private const float HopSeconds = 0.5f;
    private const float FlightLook = 0.1f;
    /// <summary>
    /// The pause is polled at this interval, so the butterfly may fly on for up to 0.5 after a
    /// pause begins.
    /// </summary>
    private const float PauseLook = 0.5f;
    private const float ViewLook = 1;

    /// <summary>How near to the butterfly a touch must be. It is small and quick, so this is generous.</summary>
    private const float Reach = 0.45f;

    private CoroutineHandle? voodooVanishCoro;
    private CoroutineHandle? butterflyMovementCoro;
    private CoroutineHandle? gamePauseCheckHandle;
    private CoroutineHandle? butterflyOutOfViewHandle;
    /// <summary>
    /// Keeps the pause watcher going; cleared when the animator leaves the flight state.
    /// </summary>
    private bool animationPlaying;
    /// <summary>
    /// Keeps the flight loop going; cleared by the watcher that looks at the screen.
    /// </summary>
    private bool butterFlyInView;

    public void PlayVoodooHazardDisplay() => _updateMgr.StartSequence(DoPlayVoodooHazardDisplay());

    public void PlayVoodooHazardVanish() => voodooVanishCoro = _updateMgr.StartSequence(DoPlayVoodooHazardVanish());

    /// <summary>
    /// The cast drops the fraction after clamping: -2.5 becomes -1, 0.4 becomes 0 and 1.7 becomes
    /// 1. Cards less than 1 from the middle thus count as central.
    /// </summary>
    public void ButterflyMovement() =>
        butterflyMovementCoro = _updateMgr.StartSequence(DoButterflyMovement((int)Math.Clamp(Owner.root.LocalPosition.x, -1, 1)));

    public bool IsButterFlyInCameraView()
    {
        if (Camera.Main is not { } camera || hazardVoodooButterflyGO.OrNull()?.GetComponentInChildren<Renderer>(true) is not { } picture)
            return false;
        // Goes by the centre of the picture, so a butterfly with just a wing on the screen is out
        // of view.
        var at = camera.WorldToScreen(picture.Bounds.Center);
        return at.x >= 0 && at.x <= Screen.Width && at.y >= 0 && at.y <= Screen.Height;
    }

    /// <summary>The butterfly was touched.</summary>
    public void OnClicked()
    {
        if (!IsPaused)
            _updateMgr.StartSequence(Catch());

        IEnumerator Catch()
        {
            // A butterfly can be caught while the card's vanish is running, and pays once:
            // isCaught turns away further touches.
            if (voodooVanishCoro is not { IsDone: false } vanish || isCaught)
                yield break;
            isCaught = true;
            Play("voodooCard_flightMatch");
            var coins = Lorvane.Inst!.WinTokens(tokensPct, hazardVoodooButterflyGO!.Transform.Position, "");
            Services.Of<IJukeboxWrapper>().PlaySFX("SFX_stockBonus");
            // The vanish was waiting for this movement. As isCaught is already set, it goes on
            // waiting and the burst has time to play.
            butterflyMovementCoro?.StopIncludingAllWaitHandles();
            _latCache?.GetLevelAutoTunerGameResultsModel().sources.voodooButterflyBonus += (int)coins;
            yield return 1f;
            vanish.StopIncludingAllWaitHandles();
        }
    }

    public void CleanupVoodoo() => Play(Rest);

    public void KillButterfly()
    {
        hazardVoodooAnimator.OrNull()?.Enabled = false;
        hazardVoodooButterflyGO.SetActiveIfThere(false);
    }

    public void OnResultsShown()
    {
        // Speed 0 means that the pause watcher has frozen the animator; a butterfly caught that
        // way in mid-flight would otherwise hang behind the results.
        if (GameObject.ActiveInHierarchy && hazardVoodooAnimator is { Speed: 0 } frozen && Array.Exists(flyAnims, frozen.StateOn().Is))
            RemoveButterfly();
    }

    public void OnResultsExited()
    {
        if (GameObject.ActiveInHierarchy && hazardVoodooAnimator.Exists())
            RemoveButterfly();
    }

    private static bool IsPaused => Lorvane.Inst is { isGamePaused: true };

    private bool isCaught;

    private void RemoveButterfly()
    {
        CleanupVoodoo();
        KillButterfly();
    }

    private void Play(string state) => AnimatorHelper.PlayAnimation(hazardVoodooAnimator, state);

    private IEnumerator DoPlayVoodooHazardDisplay()
    {
        yield return 0.25f;
        // An earlier pause may have left the speed at 0.
        hazardVoodooAnimator.OrNull()?.Speed = 1;
        if (hazardVoodooGO is not { ActiveInHierarchy: true })
            yield break;
        hazardVoodooButterflyGO.SetActiveIfThere(true);
        // Rest gets a frame of its own before the entrance starts.
        Play(Rest);
        yield return null;
        Play("voodooCard_showUp");
        if (!hazardVoodooArrowAnimator.Exists())
            yield break;
        yield return 0.2f;
        hazardVoodooArrowAnimator.Enabled = true;
        hazardVoodooArrowAnimator.Play(voodooUp ? VoodooArrowAnimUp : VoodooArrowAnimDown);
    }

    private IEnumerator DoPlayVoodooHazardVanish()
    {
        isCaught = false;
        if (hazardVoodooGO.Exists())
        {
            Play("voodooCard_match");
            // It stays where it is while the card leaves.
            hazardVoodooGO.Transform.SetParent(Owner.root.Parent);
            // Started before the wait below, which would otherwise look at the handle of an
            // earlier flight.
            ButterflyMovement();
            InputMgr.Inst.onTouchBegin.Subscribe(CatchIfTouched, SubscriptionPriority.High, nameof(HazardVoodoo));
            yield return new RunAfterCurrentCoroutine(_ => ResetVoodoo());
        }
        Owner.PlayDropTopWasteAnim(null, null);
        while (butterflyMovementCoro is { IsDone: false })
            yield return null;
        // Whoever has caught it sees it burst.
        while (isCaught)
            yield return null;
    }

    /// <summary>The cards below the butterfly don't hear the touch.</summary>
    private bool CatchIfTouched(TouchRef touch)
    {
        if (!hazardVoodooButterflyGO.Exists() || IsPaused)
            return true;
        var place = hazardVoodooButterflyGO.GetComponentInChildren<Renderer>(true)?.Bounds.Center ?? hazardVoodooButterflyGO.Transform.Position;
        // Measured at the butterfly's own depth: a touch 0.3 away catches it, one 0.5 away is
        // passed on by returning true.
        if (Vector3.Distance(touch.GetWorldPos(place), place) > Reach)
            return true;
        OnClicked();
        return false;
    }

    private void ResetVoodoo()
    {
        // Unsubscribing and stopping come before the check for a destroyed component, because they
        // are needed even then.
        if (InputMgr.InstEnabled)
            InputMgr.Inst.onTouchBegin.Unsubscribe(CatchIfTouched);
        isCaught = false;
        butterflyMovementCoro?.StopIncludingAllWaitHandles();
        if (!this.Exists())
            return;
        Play(Rest);
        // If the re-parenting fails, it is logged and the butterfly is still put away below.
        try
        {
            EnsureVoodooGOIsParentedProperly();
        }
        catch (Exception e)
        {
            HOKU.Error("EnsureVoodooGOIsParentedProperly", HOKU.Topic.SOLITAIRE_GAME, e);
        }
        if (!hazardVoodooButterflyGO.Exists())
            return;
        var place = hazardVoodooButterflyGO.Transform;
        (place.LocalPosition, place.LocalRotation, place.LocalScale) = (butterflyLocalPosDefault, Quaternion.identity, Vector3.one);
        hazardVoodooButterflyGO.SetActive(false);
    }

    /// <summary>A hop off the card, and then a flight across the table to the other side.</summary>
    private IEnumerator DoButterflyMovement(int direction)
    {
        // The flight is picked by index 0 or 1, so two animations are needed.
        if (!hazardVoodooButterflyGO.Exists() || !hazardVoodooAnimator.Exists() || flyAnims.Length < 2)
            yield break;
        // Both flags must be true before the loops that test them start, or those would end at
        // once.
        animationPlaying = butterFlyInView = true;
        _updateMgr.StartSequence(ref gamePauseCheckHandle, GameObject, DoCheckForGamePause());
        var (place, turnRate) = (hazardVoodooButterflyGO.Transform, Chance.Range(-90f, 90f));
        place.LocalScale = Vector3.one * 0.5f;
        var start = place.LocalPosition;
        for (float t = 0; t < HopSeconds; t += Clock.Delta)
        {
            // The path curls up and towards negative z. Near t = 0.5 the offset is about (0.44,
            // 0.24, -0.5), and the turn is at most 45 degrees.
            place.LocalPosition = start + new Vector3(t * MathF.Cos(t), t * MathF.Sin(t), -t);
            place.LocalRotation = Quaternion.Euler(0, 0, turnRate * t);
            yield return null;
        }
        // A card on the left takes flight 1, one on the right flight 0, and a central one either.
        var flight = flyAnims[direction switch { -1 => 1, 1 => 0, _ => Chance.Range(0, 2) }];
        Play(flight);
        // Gives the animator a frame to enter the flight state, which the loop below checks first.
        yield return null;
        _updateMgr.StartSequence(ref butterflyOutOfViewHandle, GameObject, DoCheckForButterflyOutOfView());
        while (butterFlyInView)
        {
            // The flight is over, or another animation has replaced it.
            if (!hazardVoodooAnimator.StateOn().Is(flight))
            {
                animationPlaying = false;
                yield break;
            }
            yield return FlightLook;
        }
    }

    private IEnumerator DoCheckForGamePause()
    {
        while (animationPlaying && hazardVoodooAnimator.Exists())
        {
            hazardVoodooAnimator.Speed = IsPaused ? 0 : 1;
            yield return PauseLook;
        }
    }

    private IEnumerator DoCheckForButterflyOutOfView()
    {
        // Looks once per interval, so the flight may go on for up to 1 outside the screen.
        while (IsButterFlyInCameraView())
            yield return ViewLook;
        butterFlyInView = false;
    }
}
