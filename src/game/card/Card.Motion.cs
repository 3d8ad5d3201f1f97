using System.Collections;

/// <summary>How a card moves and turns.</summary>
[NotBuilt("motion")]
public partial class Card
{
    public void AnimPlayer_Action(string action)
    {
    }

    public void AnimPlayer_AbortAction()
    {
    }

    public void AnimPlayer_Enabled()
    {
    }

    public void AnimPlayer_EnsureNotPaused()
    {
    }

    public Transform? GetCardMovementTransform() => null;

    public void PlayFaceDownIntro()
    {
    }

    public void PlayFaceDownIntro2()
    {
    }

    public void PlayFaceDownIntroWild()
    {
    }

    public void PlayFaceUpIntro()
    {
    }

    public void SetFaceUpFlagToTrue()
    {
    }

    public void PlayFaceDownWildHold()
    {
    }

    public void FlipToFaceUp(string source, string coveringCardType)
    {
    }

    public void Reveal(bool force)
    {
    }

    public void Hide()
    {
    }

    public void FlipToFaceDown()
    {
    }

    public void FlipFromStock()
    {
    }

    public void FlipFromStockReverse()
    {
    }

    public void PlayInvalid()
    {
    }

    public void FaceUpSlideBackThenHide()
    {
    }

    public void FaceUpSlideBackThenHideReverse()
    {
    }

    public void ShowCardFront()
    {
    }

    public void ShowCardBack()
    {
    }

    public void PlayPeakToWasteAnim(float xDiff, bool toFaceUp)
    {
    }

    public void PlayGameEndAnim(bool won, bool fast)
    {
    }

    public void PlayTrapDisplay()
    {
    }

    public void PlaySharkDisplay()
    {
    }

    public void PlaySharkBaitDisplay()
    {
    }

    public void PlayBigWaveDisplay()
    {
    }

    public void PlayIceDisplay()
    {
    }

    public void PlayFireDisplay()
    {
    }

    public void PlayRedCardDisplay()
    {
    }

    public void PlayBlackCardDisplay()
    {
    }

    public void PlayFlowerBlossomDisplay(GameObject? overlay)
    {
    }

    public void PlayVolcanoDisplay()
    {
    }

    public void PlayDynamiteDisplay()
    {
    }

    public void PlayDynamiteCountdown()
    {
    }

    public void StopDynamiteFromExploding()
    {
    }

    public void PlayMokuGoldenDisplay(Action? onStart, Action? onDone) => onDone?.Invoke();

    public void PlayRedCardVanish()
    {
    }

    public void PlayBlackCardVanish()
    {
    }

    public void PlayMokuVolcanoVanish()
    {
    }

    public void PlayDynamiteVanish()
    {
    }

    public void PlayFlowerBlossomVanish(GameObject? overlay)
    {
    }

    public void PlayMokuGoldenVanish()
    {
    }

    public CoroutineHandle? RemoveHazard_Trap() => null;

    public void RemoveHazard_IceTrap()
    {
    }

    public CoroutineHandle? PlayIceVanish() => null;

    public void PlayFireCardVanish()
    {
    }

    public CoroutineHandle? PlayDropTopWasteAnim(Card? towardVictimCard, PlayDropTopWasteAnimResults? results)
    {
        if (results is not null)
            results.done = true;
        return null;
    }

    public CoroutineHandle? StartBoomerangFlyToVictimSequence(Card victim, Action? onContinue)
    {
        onContinue?.Invoke();
        return null;
    }

    public CoroutineHandle? StartBoomerangFlyBackToWasteSequence(Vector3 finalPos, BoomerangCardCtrl ctrl,
        Transform topWastePileTransform) => null;

    public void ResetBoomerangCardPositionPostSequence()
    {
    }

    public CoroutineHandle? PlayFaceDownIntroStreakMeterDrop(Func<bool> isInGameFn) => null;
}
