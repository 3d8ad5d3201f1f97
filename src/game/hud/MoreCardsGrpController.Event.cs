/*
 * Shows the raised card number on the purchase button while the event is on, after a banner if one
 * is due. UpdateForVuruCardsEvent works out the number and starts a sequence that shows the
 * banner, plays the button's animation and then writes the number. While the banner is up, the
 * timers, input and purchase button are held, and GoOn gives them back as they were. The price
 * methods of this class write the normal number to the same label, so they must run before the
 * event's sequence.
 */
using System.Collections;

/// <summary>The event that adds cards to each purchase, with its banner.</summary>
public partial class MoreCardsGrpController
{
    private const string BannerSource = "VuRu Cards Banner";
    private const float BannerLife = 10;

    [OptionalReference]
    public GameObject? moreCardEventBannerPrefab;

    /// <summary>Where the icon of the banner lands.</summary>
    public Image morecardImg = null!;

    /// <summary>Once in each level.</summary>
    [NotStored]
    public bool shouldShowBanner;

    /// <summary>
    /// The earliest date makes the time passed huge, so the first banner never has to wait for a
    /// cooldown.
    /// </summary>
    private DateTime lastBannerShownTime = DateTime.MinValue;
    /// <summary>
    /// Zero until a banner has been shown; then it holds the cooldown read from the config at that
    /// moment.
    /// </summary>
    private TimeSpan vuruBannerCooldown;
    /// <summary>
    /// Set when the event number goes on the button and cleared by Show, so the offer holds for as
    /// long as this button is up.
    /// </summary>
    private bool isEventShown;

    /// <summary>What the button shows is dealt, though the player's time may run out before he buys.</summary>
    public bool DealsEventCards => isEventShown || MoreCardsEventCfg.IsOn;

    /// <summary>
    /// Null when the event is off. With a normal count of 5 and the default amount of 5, the button
    /// ends up showing +10.
    /// </summary>
    public CoroutineHandle? UpdateForVuruCardsEvent() => MoreCardsEventCfg.IsOn
        ? ShowMoreCardEvent(GetNormalMoreStockNumCards() + (MoreCardsEventCfg.Inst?.MORE_CARDS_EVENT_AMOUNT ?? 0))
        : null;

    public CoroutineHandle ShowMoreCardEvent(int amnt) => UpdateMgr.Inst.StartSequence(GameObject, DoShowMoreCardEvent(amnt));

    public void Play10MoreCardsFx()
    {
        if (DealsEventCards)
            moreCardEventAnim.Play("10cards_fx");
    }

    public TimeSpan GetVuRuCardsCooldownRemaining()
    {
        var passed = CurrentTime.Now() - lastBannerShownTime;
        // Never negative: with a cooldown of 30 minutes, 12 minutes passed leave 18, and 45 passed
        // leave zero.
        return passed >= vuruBannerCooldown ? TimeSpan.Zero : vuruBannerCooldown - passed;
    }

    public bool ShouldShowBanner() => shouldShowBanner && GetVuRuCardsCooldownRemaining() == TimeSpan.Zero;

    private IEnumerator DoShowMoreCardEvent(int amount)
    {
        // The flag is cleared after this even if no banner was due, so a level that starts within
        // the cooldown does not get a late one.
        if (ShouldShowBanner())
            yield return ShowBanner();
        (shouldShowBanner, isEventShown) = (false, true);
        moreCardEventAnim.Play("10cards_show");
        ShowNumber(amount);
    }

    /// <summary>The game stands still meanwhile, and goes on however the banner ends.</summary>
    private IEnumerator ShowBanner()
    {
        var game = Lorvane.Inst!;
        // Taken before anything is stopped, as GoOn needs the earlier state: a game that was
        // already paused must stay paused.
        var (wasPaused, checkedInput) = (game.isGamePaused, game.ShouldCheckInput());
        game.StopTimers();
        Lorvane.SetVexoApplicationStateModal(BannerSource);
        if (checkedInput)
            game.CheckInputOff(BannerSource);
        DisableClick();
        // Registered ahead of the waits and early exits below, so a missing prefab or view still
        // gives the game back.
        yield return new RunAfterCurrentCoroutine(_ => GoOn(game, wasPaused, checkedInput));
        // Two banners would overlap, so this one waits its turn.
        while (HugeWinBannerController.IsShowing)
            yield return null;
        if (!moreCardEventBannerPrefab.Exists())
            yield break;
        var banner = Instantiate(moreCardEventBannerPrefab);
        Destroy(banner, BannerLife);
        // The cooldown starts when the banner appears, not when it ends.
        lastBannerShownTime = CurrentTime.Now();
        if (MoreCardsEventCfg.Inst is { } config)
            vuruBannerCooldown = TimeSpan.FromMinutes(config.MORE_CARDS_BANNER_COOLDOWN);
        if (banner.GetComponent<GameEventBannerController>() is not { } view)
            yield break;
        BatteryOptimizer.WakeUp(5);
        Services.Of<IJukeboxWrapper>().PlaySFX("SFX_powerUpGeneral");
        Services.Of<IJukeboxWrapper>().PlaySFX("SFX_perfectGameBigWin");
        yield return view.Show(new GameEventBannerController.ShowCfg { showMoreCards = true });
    }

    private void GoOn(Lorvane game, bool wasPaused, bool checkedInput)
    {
        // The panel or the game may be gone by the time the banner ends, so each is checked on its
        // own. The modal state is lifted in either case.
        if (this.Exists())
            EnableClick();
        Lorvane.SetVexoApplicationStateActive(BannerSource);
        if (!game.Exists())
            return;
        if (!wasPaused)
            game.StartTimers();
        if (checkedInput)
            game.CheckInputOn(BannerSource);
    }
}
