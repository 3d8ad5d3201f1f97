/*
 * Brings overlays onto a card and takes them off again, mostly as timed sequences that UpdateMgr
 * runs while the caller goes on. Displays share StartDisplay, most vanishings share Vanish, and
 * both switch objects through SetOverlay; the golden mask, the trap and the ice have sequences of
 * their own. OverlayOf ties a kind of card to its object and its animation name. Copied smoke and
 * glitter are kept in effects until DestroyEffects clears them. Two flags, isShowing and
 * isVanishing, keep the golden mask from appearing twice or while it is still leaving.
 */
using System.Collections;

/// <summary>
/// The hazards and mokus that sit on a card: how they appear and go. An overlay lies in a holder of its own, which is switched with it.
/// Each has an Off, a Display and an Idle animation, and mostly one that plays the display backwards.
/// </summary>
public partial class Card
{
    /// <summary>An undo within this time brings the card back, so that its overlay has to stay.</summary>
    private const float VanishSeconds = 0.5f;

    /// <summary>What smokes or glitters on the card until its overlay goes.</summary>
    private readonly List<GameObject> effects = [];

    public void PlayTrapDisplay() => StartDisplay("trap", hazardTrapGO, "SFX_trapOn");

    public void PlaySharkDisplay() => StartDisplay("shark", hazardSharkGO, "SFX_sharkReveal");

    public void PlaySharkBaitDisplay() => StartDisplay("fish", hazardSharkBaitGO, "SFX_collectibleReveal");

    /// <summary>
    /// The sound is passed as whenIdle and so comes at 0.5 seconds, with the Idle animation,
    /// instead of at 0.2 with the display.
    /// </summary>
    public void PlayBigWaveDisplay() => StartDisplay("wave", hazardBigWaveGO, whenIdle: static () => PlaySound("SFX_bigwave_reveal"));

    public void PlayIceDisplay()
    {
        // Both templates are needed; if one is missing, not even the overlay appears.
        if (!fxIceDisplayGO.Exists() || !fxIceVanishGO.Exists())
            return;
        // The effects come right at the start, before the Off animation, while the fire's wait for
        // Idle.
        StartDisplay("ice", hazardIceGO, whenOff: () => CopyEffects("SFX_hazardIceOn", fxIceDisplayGO, fxIceVanishGO));
    }

    public void PlayFireDisplay()
    {
        // Runs before the check, so whatever moku was there is reset even if the fire can't be
        // shown.
        MokuCardReset();
        if (!mokuFireGO.Exists() || !fxFireDisplayGO.Exists() || !fxFireVanishGO.Exists())
            return;
        StartDisplay("fire", mokuFireGO, whenIdle: () => CopyEffects("SFX_volcano", fxFireDisplayGO, fxFireVanishGO));
    }

    public void PlayRedCardDisplay() => StartMokuDisplay("mokuRed", mokuRedCardGO, "SFX_mokuCard");

    public void PlayBlackCardDisplay() => StartMokuDisplay("mokuBlack", mokuBlackCardGO, "SFX_mokuCard");

    public void PlayFlowerBlossomDisplay(GameObject? overlay) => StartMokuDisplay("flowerBlossom", overlay, "SFX_flower");

    public void PlayVolcanoDisplay()
    {
        MokuCardReset();
        // The volcano has no Idle animation, so its sequence ends after the display.
        if (mokuVolcanoGO.Exists())
            StartDisplay("volcano", mokuVolcanoGO, hasIdle: false);
    }

    public void PlayDynamiteDisplay()
    {
        if (!HasPlayer)
            return;
        PlaySound("SFX_bombReveal");
        SetOverlay(hazardDynamiteGO, true);
        // There is no Off animation and no wait: Display and Idle are handed to the player one
        // straight after the other.
        animPlayer!.Action("Play_dynamiteDisplay");
        animPlayer.Action("Play_dynamiteIdle");
    }

    public void PlayDynamiteCountdown()
    {
        if (HasPlayer)
            UpdateMgr.Inst.StartSequence(LightFuse());

        IEnumerator LightFuse()
        {
            // Yielded numbers are waits in seconds. The player may have gone by the time this one
            // is over, so the last step uses AnimPlayer_Action, which checks again.
            yield return 0.6f;
            if (hazardDynamiteFuseGO is { } fuse)
                fuse.SetActiveIfThere(true);
            else
                HOKU.Warn("Card.DoPlayDynamiteCountdown hazardDynamiteFuseGO is null");
            AnimPlayer_Action("Play_dynamiteCountdown");
        }
    }

    public void StopDynamiteFromExploding()
    {
        // Dropping the handle afterwards makes a second call do nothing.
        dynamiteCoro?.StopIncludingAllWaitHandles();
        dynamiteCoro = null;
    }

    /// <summary>The golden mask appears, after a mask that is still going has gone. Both calls come at most once, the second in any case.</summary>
    public void PlayMokuGoldenDisplay(Action? onStart, Action? onDone)
    {
        UpdateMgr.Inst.StartSequence(Display());

        IEnumerator Display()
        {
            // Set up before anything can end the sequence, so that onDone also comes when the mask
            // is already showing or there is no player.
            yield return new RunAfterCurrentCoroutine(_ => Done());
            if (isShowing)
                yield break;
            isShowing = true;
            // Looks every 0.1 seconds whether PlayMokuGoldenVanish has finished, because both
            // sequences use the same object and player.
            while (isVanishing)
                yield return 0.1f;
            ShowFace();
            if (HasPlayer)
            {
                // The mask's leaving has hidden the whole card.
                if (cardMovementGO is { ActiveSelf: false })
                    FaceUpSlideBackThenHideReverse();
                onStart?.Invoke();
                MokuCardReset();
                SetOverlay(mokuGoldenGO, true);
                animPlayer!.Action("Play_goldenMaskOff");
                yield return 0.2f;
                animPlayer.Action("Play_goldenMaskDisplay");
                PlaySound("SFX_mokuCard");
                yield return 0.3f;
                animPlayer.Action("Play_goldenMaskIdle");
                // Reports as soon as the mask rests, ahead of the tutorial. Done then forgets the
                // callback, so its second run at the end of the sequence calls nothing.
                Done();
            }
            isShowing = false;
            if (LorvaneFtueSequenceController.Inst is { } tutorials && tutorials.CanTriggerGoldenMokuTutorialForNewOnboardingFlow())
                tutorials.TryTriggerGoldenMokuTutorial(GameObject);
        }

        void Done()
        {
            onDone?.Invoke();
            onDone = null;
        }
    }

    public void PlayRedCardVanish() => StartVanish(mokuRedCardGO, "Play_faceUpSlideHide", "Play_mokuRedDisplayReverse");

    public void PlayBlackCardVanish() => StartVanish(mokuBlackCardGO, "Play_faceUpSlideHide", "Play_mokuBlackDisplayReverse");

    public void PlayMokuVolcanoVanish() => StartVanish(mokuVolcanoGO, "Play_faceUpSlideHide", "Play_volcanoDisplayReverse");

    public void PlayDynamiteVanish()
    {
        if (HasPlayer)
            PlaySound("SFX_bombRemoved");
        StartVanish(hazardDynamiteGO, "Play_dynamiteDisplayReverse");
    }

    /// <summary>
    /// The card leaves with a losing animation instead of the slide that the coloured mokus use.
    /// </summary>
    public void PlayFlowerBlossomVanish(GameObject? overlay) => StartVanish(overlay, "Play_losing2", "Play_flowerBlossomDisplayReverse");

    public void PlayMokuGoldenVanish()
    {
        // A second call while the mask is leaving starts nothing.
        if (!isVanishing)
            UpdateMgr.Inst.StartSequence(VanishGolden());

        IEnumerator VanishGolden()
        {
            // Clears the flag at the end even if Vanish stops early because of an undo; otherwise
            // PlayMokuGoldenDisplay would wait for ever.
            yield return new RunAfterCurrentCoroutine(_ => isVanishing = false);
            isVanishing = true;
            yield return Vanish(mokuGoldenGO, ["Abort", "Play_faceUpSlideHide", "Play_goldenMaskDisplayReverse"], AnimPlayer_AbortAction);
        }
    }

    /// <summary>The trap leaves the card's state however its animation ends.</summary>
    public CoroutineHandle? RemoveHazard_Trap()
    {
        return UpdateMgr.Inst.StartSequence(Remove());

        IEnumerator Remove()
        {
            // SetHazardCard goes by what the card is at that moment and resets its state only
            // after the animation. Without a player the sequence ends at once and the state is
            // reset straight away.
            yield return new RunAfterCurrentCoroutine(_ => SetHazardCard(false, CardType.HazardTrap, false));
            if (!HasPlayer)
                yield break;
            animPlayer!.Action("Play_trapVanish");
            PlaySound("SFX_trapOff");
            yield return 0.3f;
            SetOverlay(hazardTrapGO, false);
        }
    }

    public void RemoveHazard_IceTrap() => PlayIceVanish();

    public CoroutineHandle? PlayIceVanish()
    {
        return UpdateMgr.Inst.StartSequence(GameObject, Melt());

        IEnumerator Melt()
        {
            yield return new RunAfterCurrentCoroutine(_ => SetHazardCard(false, CardType.HazardIce, false));
            // Without a player or the template there is no melting to see, but the step set up
            // above still frees the card.
            if (!HasPlayer || !fxIceVanishGO.Exists())
                yield break;
            animPlayer!.Action("Play_iceVanish");
            PlaySound("SFX_hazardIceOff", Chance.Range(0.95f, 1.05f));
            DestroyEffects();
            // This copy isn't added to effects: the sequence holds it and destroys it itself after
            // 0.8 seconds, so a DestroyEffects in between doesn't cut it short.
            var melting = SceneHelper.Duplicate(fxIceVanishGO, Transform);
            yield return 0.8f;
            SceneHelper.Destroy(melting);
            SetOverlay(hazardIceGO, false);
        }
    }

    /// <summary>What sits on the card is there at once, for one that doesn't stay long enough to have it appear.</summary>
    public void ShowOverlay()
    {
        // An empty name marks a kind without an overlay here, such as a normal card or a hazard
        // with its own behaviour, and there is nothing to do for it.
        if (OverlayOf(cardType) is not (var overlay, { Length: > 0 } name))
            return;
        SetOverlay(overlay, true);
        AnimPlayer_Action($"Play_{name}Idle");
    }

    /// <summary>
    /// The fire goes at once, without an animation or a wait, and the card itself isn't hidden as
    /// it is in Vanish.
    /// </summary>
    public void PlayFireCardVanish()
    {
        if (!mokuFireGO.Exists())
            return;
        DestroyEffects();
        SetOverlay(mokuFireGO, false);
    }

    /// <summary>What sits on a card of this kind, and the name of its animations. Larger things have a behaviour of their own.</summary>
    private (GameObject? Overlay, string Name) OverlayOf(CardType type) => type switch
    {
        CardType.HazardTrap => (hazardTrapGO, "trap"),
        CardType.HazardDynamite => (hazardDynamiteGO, "dynamite"),
        CardType.HazardShark => (hazardSharkGO, "shark"),
        CardType.HazardSharkBait => (hazardSharkBaitGO, "fish"),
        CardType.HazardBigWave => (hazardBigWaveGO, "wave"),
        CardType.HazardIce => (hazardIceGO, "ice"),
        CardType.MokuRed => (mokuRedCardGO, "mokuRed"),
        CardType.MokuBlack => (mokuBlackCardGO, "mokuBlack"),
        CardType.MokuGolden => (mokuGoldenGO, "goldenMask"),
        CardType.MokuBlossom or CardType.MokuPlus3 or CardType.MokuPlus5 => (mokuBlossomGO, "flowerBlossom"),
        CardType.MokuCoins => (mokuCoinsGO, "flowerBlossom"),
        CardType.MokuVolcano => (mokuVolcanoGO, "volcano"),
        CardType.MokuFire => (mokuFireGO, "fire"),
        _ => (null, ""),
    };

    /// <summary>
    /// The holder is switched along with the overlay, since an active object under an inactive
    /// parent stays invisible. Anything else in the holder goes with it.
    /// </summary>
    private static void SetOverlay(GameObject? overlay, bool active)
    {
        if (!overlay.Exists())
            return;
        overlay.SetActive(active);
        overlay.Transform.Parent?.GameObject.SetActive(active);
    }

    private void DestroyEffects()
    {
        foreach (var effect in effects)
        {
            // Switched off first, so that it is out of sight even if the destruction takes effect
            // later.
            effect.SetActive(false);
            SceneHelper.Destroy(effect);
        }
        effects.Clear();
    }

    private void CopyEffects(string sound, params ReadOnlySpan<GameObject?> templates)
    {
        // New effects replace the old ones, so repeated displays don't pile up copies.
        DestroyEffects();
        foreach (var template in templates)
            if (SceneHelper.Duplicate(template, Transform) is { } copy)
                effects.Add(copy);
        PlaySound(sound);
    }

    private void StartMokuDisplay(string name, GameObject? overlay, string sound)
    {
        // Takes off an earlier moku first; after StartDisplay it could undo the new one.
        MokuCardReset();
        StartDisplay(name, overlay, sound);
    }

    private void StartDisplay(string name, GameObject? overlay, string? sound = null, Action? whenOff = null, Action? whenIdle = null,
        bool hasIdle = true)
    {
        // The steps come at fixed times: whenOff and Off at 0, sound and Display at 0.2, Idle and
        // whenIdle at 0.5 seconds. Without a player nothing starts, and the overlay isn't switched
        // on either.
        if (HasPlayer)
            UpdateMgr.Inst.StartSequence(Display());

        IEnumerator Display()
        {
            SetOverlay(overlay, true);
            whenOff?.Invoke();
            animPlayer!.Action($"Play_{name}Off");
            yield return 0.2f;
            if (sound != null)
                PlaySound(sound);
            animPlayer.Action($"Play_{name}Display");
            yield return 0.3f;
            if (!hasIdle)
                yield break;
            animPlayer.Action($"Play_{name}Idle");
            whenIdle?.Invoke();
        }
    }

    private void StartVanish(GameObject? overlay, params string[] actions) => UpdateMgr.Inst.StartSequence(Vanish(overlay, actions));

    private IEnumerator Vanish(GameObject? overlay, string[] actions, Action? afterwards = null)
    {
        if (!HasPlayer)
            yield break;
        // The actions go to the player in the given order with no wait between them; the single
        // wait below covers them all.
        foreach (var action in actions)
            animPlayer!.Action(action);
        yield return VanishSeconds;
        // If the move is undone 0.2 seconds after the start, about 0.3 have passed since then,
        // which is less than 0.5: the overlay stays, the card isn't hidden and afterwards isn't
        // called. An undo 0.1 seconds before the start gives about 0.6 and doesn't hold the
        // vanishing up.
        if (TimeSinceLastUndo < VanishSeconds)
            yield break;
        SetOverlay(overlay, false);
        AnimPlayer_Action("Play_hide");
        afterwards?.Invoke();
    }
}
