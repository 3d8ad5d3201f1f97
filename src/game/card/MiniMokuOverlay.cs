using System.Collections;

/// <summary>
/// The mini moku that hides behind a card. Once found it sits in rising water behind a shrinking cover, and is lost when the time is up.
/// </summary>
public class MiniMokuOverlay : Component
{
    private const float SmallestCover = 0.15f;

    public GameObject? timerCoverGO;
    public SpriteMask? sm;
    public Animator? anim;

    /// <summary>These go on while the countdown stands still.</summary>
    public List<ParticleSystem> wontPauseParticles = [];

    private Card? card;
    private Vector3 timerCoverGOOrigPosition;
    private Vector3 timerCoverGOOrigScale;
    private bool timerCoverGOOPositionAndScaleKnown;
    private CoroutineHandle? moveWaterImageUpCoro;
    private CoroutineHandle? shrinkCoverImageCoro;
    private CoroutineHandle? handleTimer;
    private bool timerPaused;
    private bool timerExpired;
    private ParticleSystem[] particleSystems = [];

    private Transform? Cover => timerCoverGO.Exists() ? timerCoverGO.Transform : null;

    public void SetMiniMokuCard(Card card, Card.FaceValue faceValue, Card.Suit suit, Transform cardOnTop)
    {
        this.card = card;
        (card.faceValue, card.suit) = (faceValue, suit);
        card.Init();

        card.Transform.Position = cardOnTop.Position + new Vector3(0, 0, 0.01f);
        card.root.LocalScale = Vector3.one;
        card.root.LocalPosition = cardOnTop.LocalPosition;
        card.root.LocalRotation = cardOnTop.LocalRotation;
        if (card.GetCardMovementTransform() is { } movement)
            movement.LocalEulerAngles = new Vector3(0, 180, 0);
        ResetCover();
    }

    /// <summary>What the hiding card covered is covered by the mini moku now, and that by the hiding card.</summary>
    public void ReArrangeCoveredCards(Card cardOnTopOfMiniMoku)
    {
        var hidden = card!;
        foreach (var covered in cardOnTopOfMiniMoku.cardsCoveredByThisCard.ToArray())
        {
            hidden.cardsCoveredByThisCard.Add(covered);
            covered.cardsCoveringThisCard.Add(hidden);
            cardOnTopOfMiniMoku.cardsCoveredByThisCard.Remove(covered);
            covered.cardsCoveringThisCard.Remove(cardOnTopOfMiniMoku);
        }
        hidden.cardsCoveringThisCard.Add(cardOnTopOfMiniMoku);
        cardOnTopOfMiniMoku.cardsCoveredByThisCard.Add(hidden);
    }

    public void StartTimer(float seconds, Action? timerExpiredCallback, Func<bool> isGamePausedFn)
    {
        PlayState("scared");
        (timerPaused, timerExpired) = (false, false);
        moveWaterImageUpCoro = Start(RaiseWater(seconds, IsPaused));
        shrinkCoverImageCoro = Start(ShrinkCover(seconds, IsPaused));
        handleTimer = Start(Watch());

        bool IsPaused() => isGamePausedFn() || timerPaused;

        CoroutineHandle Start(IEnumerator routine) => UpdateMgr.Inst.StartSequence(GameObject, routine);

        IEnumerator Watch()
        {
            while (moveWaterImageUpCoro is { IsDone: false })
                yield return null;
            timerExpired = true;
            timerExpiredCallback?.Invoke();
        }
    }

    public void StopTimer()
    {
        handleTimer?.StopIncludingAllWaitHandles();
        moveWaterImageUpCoro?.StopIncludingAllWaitHandles();
        shrinkCoverImageCoro?.StopIncludingAllWaitHandles();
        PauseAnimator();
        PauseParticleSystems();
        if (timerCoverGO.Exists())
            timerCoverGO.SetActive(false);
    }

    public void PauseTimer() => timerPaused = true;

    public void UnPauseTimer() => timerPaused = false;

    public bool TimerExpired() => timerExpired;

    public void PauseAnimator() => SetAnimator(false);

    public void UnPauseAnimator() => SetAnimator(true);

    public void PauseParticleSystems()
    {
        foreach (var system in particleSystems)
            if (system.Exists() && system.IsPlaying)
                system.Pause();
    }

    public void UnPauseParticleSystems()
    {
        foreach (var system in particleSystems)
            if (system.Exists() && system.IsPaused)
                system.Play();
    }

    /// <summary>Leads a value from one end to the other; its last step may go a little beyond.</summary>
    public IEnumerator IncreaseNTo(float startN, float endN, float seconds, Action<float, float> doSomething, Func<bool> shouldPauseFn)
    {
        var n = startN;
        for (var remaining = seconds; remaining >= 0;)
        {
            while (shouldPauseFn())
            {
                PauseAnimator();
                PauseParticleSystems();
                yield return null;
            }
            UnPauseAnimator();
            UnPauseParticleSystems();
            remaining -= Clock.Delta;
            n += (endN - startN) * Clock.Delta / seconds;
            doSomething(n, Clock.Delta);
            yield return null;
        }
    }

    protected override void OnCreated() =>
        particleSystems = [.. GameObject.GetComponentsInChildren<ParticleSystem>(true).Except(wontPauseParticles)];

    private void ResetCover()
    {
        if (Cover is not { } cover)
            return;
        if (timerCoverGOOPositionAndScaleKnown)
        {
            (cover.LocalPosition, cover.LocalScale) = (timerCoverGOOrigPosition, timerCoverGOOrigScale);
            cover.GameObject.SetActive(true);
            return;
        }
        (timerCoverGOOrigPosition, timerCoverGOOrigScale, timerCoverGOOPositionAndScaleKnown) = (cover.LocalPosition, cover.LocalScale, true);
    }

    private IEnumerator RaiseWater(float seconds, Func<bool> isPaused)
    {
        var (x, low, z) = (timerCoverGOOrigPosition.x, timerCoverGOOrigPosition.y, timerCoverGOOrigPosition.z);
        var isSwimming = false;
        return IncreaseNTo(low, 0, seconds, (height, _) =>
        {
            if (Cover is { } cover)
                cover.LocalPosition = new Vector3(x, height, z);
            if (isSwimming || height <= 0.6f * low)
                return;
            isSwimming = true;
            PlayState("swim");
        }, isPaused);
    }

    private IEnumerator ShrinkCover(float seconds, Func<bool> isPaused)
    {
        var scale = timerCoverGOOrigScale;
        return IncreaseNTo(scale.y, SmallestCover, seconds, (height, _) =>
        {
            if (Cover is { } cover)
                cover.LocalScale = new Vector3(scale.x, height, scale.z);
        }, isPaused);
    }

    private void PlayState(string state)
    {
        if (anim.Exists())
            anim.Play(state, normalisedTime: 0);
    }

    private void SetAnimator(bool isOn)
    {
        if (anim.Exists())
            anim.Enabled = isOn;
    }
}
