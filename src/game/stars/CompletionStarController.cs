/*
 * Follows one goal, chosen by the level's config, and tells a view when the count passes a
 * threshold. Setup stores the config and resets; after that each UpdateCardsLeft compares the new
 * count with the one before, so that an effect plays when five or zero is reached and not again
 * while the count stays there. The view registers itself and is dropped when it is destroyed;
 * outside that time a NullView takes the calls and reports an error. RegisterView doesn't repeat
 * earlier calls, so it has to come before Setup for the view to show the goal.
 */
using static LorvaneActiveGameInfo;
using static ScoringTable.CompletionStarConfig;

/// <summary>Counts the goal cards that are left. What is crossed is told, not what a level begins with.</summary>
public class CompletionStarController : ICompletionStarController
{
    /// <summary>
    /// Five itself already counts as few.
    /// </summary>
    private const int FewCards = 5;

    private ICompletionStarView completionStarView = new NullView();
    private ScoringTable.CompletionStarConfig completionStarConfig = new();
    private GoldStarsHUDCfg? goldStarsHUDCfg;
    private LorvaneGameType gameType;
    /// <summary>
    /// The count of the last update, or -1 when there was none. As -1 is below both thresholds, the
    /// first count of a level sets off neither the five-card nor the star effects.
    /// </summary>
    private int priorCardsLeft = -1;
    /// <summary>
    /// Set only for the goal of all cards; for the others it stays false from Reset.
    /// </summary>
    private bool pulseText;
    private bool wasCompletionStarStarAcheived;

    public void RegisterView(ICompletionStarView view)
    {
        completionStarView = view;
        view.ViewDestroyed += ForgetView;
    }

    public void Setup(ScoringTable.CompletionStarConfig config, GoldStarsHUDCfg cfg, LorvaneGameType gameType)
    {
        // Has to be stored first, because SharksFeatureEnabled reads it for the choice below.
        goldStarsHUDCfg = cfg;
        // With sharks switched off, or no HUD config at all, a shark goal becomes a goal of all
        // cards in a fresh config; nothing else of the given one is carried over.
        completionStarConfig = config.completionCardType == CompletionCardType.Shark && !SharksFeatureEnabled()
            ? new ScoringTable.CompletionStarConfig { completionCardType = CompletionCardType.All }
            : config;
        // Reset decides by this field between shovel and stars, so it must be set before the call.
        this.gameType = gameType;
        Reset();
    }

    public void Reset()
    {
        (priorCardsLeft, pulseText, wasCompletionStarStarAcheived) = (-1, false, false);
        completionStarView.ResetView(completionStarConfig);
        // Both cases are told to the view, since the same view may still show the shovel from a
        // game before.
        if (gameType == LorvaneGameType.ClubCompetition)
            completionStarView.ChangeStarsToShovel();
        else
            completionStarView.EnsureGoldStarsAreStars();
    }

    public void UpdateCardsLeft(int allCardsLeft, int goldenMokuCardsLeft, int sharkCardsLeft)
    {
        var cardsLeft = completionStarConfig.completionCardType switch
        {
            CompletionCardType.All => allCardsLeft,
            CompletionCardType.GoldenMoku => goldenMokuCardsLeft,
            CompletionCardType.Shark => sharkCardsLeft,
            _ => 0,
        };
        if (completionStarConfig.completionCardType == CompletionCardType.All)
            pulseText = ShouldPulseText(cardsLeft);
        // Both checks need the old count, so priorCardsLeft is overwritten only at the end. A drop
        // from 7 to 4 plays the five-card effects, and 4 to 0 the star. A drop from 7 straight to
        // 0 plays both, and the star's call then puts the text colour back.
        Activate5CardsLeftVisuals_IfRequired(cardsLeft, priorCardsLeft);
        if (!Activate0CardsLeftVisuals_IfRequired(cardsLeft, priorCardsLeft))
            ClearLowCardsLeftVisualss_IfRequired(cardsLeft, priorCardsLeft);
        completionStarView.UpdateCardsLeft(cardsLeft, pulseText);
        // Worked out anew each time, so the star is lost again if the count goes back up.
        wasCompletionStarStarAcheived = CompletionStarStarAcheived(cardsLeft);
        priorCardsLeft = cardsLeft;
    }

    public bool WasCompletionStarAcheived() => wasCompletionStarStarAcheived;

    public static bool ShouldPulseText(int cardsLeft) => cardsLeft <= FewCards;

    public static bool CompletionStarStarAcheived(int cardsLeft) => cardsLeft == 0;

    public bool SharksFeatureEnabled() => goldStarsHUDCfg is { completionStarSharksEnabled: true };

    public void Activate5CardsLeftVisuals_IfRequired(int cardsLeft, int priorCardsLeft)
    {
        // Passes only on the way down across the threshold: 6 to 5 does, 5 to 4 and 4 to 6 don't.
        if (cardsLeft > FewCards || priorCardsLeft <= FewCards)
            return;
        completionStarView.ScaleUpText();
        completionStarView.PlaySFX_5CardsLeft();
        completionStarView.BoldText();
        completionStarView.ChangeTextColorToLowThreshold();
    }

    public bool Activate0CardsLeftVisuals_IfRequired(int cardsLeft, int priorCardsLeft)
    {
        // A prior count below 1 is either none yet or already zero; in both cases the star isn't
        // shown. The result tells the caller whether it was.
        if (cardsLeft != 0 || priorCardsLeft < 1)
            return false;
        completionStarView.ShowStarAchieved();
        completionStarView.PlaySFX_0CardsLeft();
        completionStarView.ChangeTextColorToDefault();
        return true;
    }

    public void ClearLowCardsLeftVisualss_IfRequired(int cardsLeft, int priorCardsLeft)
    {
        // For a count that rises again, such as from 4 to 6. The first count of a level, coming
        // from -1, also gets here when it is above five, and only sets the text to its resting
        // look.
        if (cardsLeft > FewCards && priorCardsLeft <= FewCards)
            completionStarView.RestTextFont();
    }

    private void ForgetView()
    {
        // Must happen while the field still holds the old view; after the exchange the
        // unsubscribing would go to the NullView, which reports an error.
        completionStarView.ViewDestroyed -= ForgetView;
        completionStarView = new NullView();
    }

    /// <summary>Stands in before the view is there, and after it.</summary>
    private sealed class NullView : ICompletionStarView
    {
        /// <summary>
        /// Written out so that subscribing is reported too; no handler is stored.
        /// </summary>
        public event Action ViewDestroyed
        {
            add => Complain();
            remove => Complain();
        }

        public void ChangeStarsToShovel() => Complain();
        public void EnsureGoldStarsAreStars() => Complain();
        public void ResetView(ScoringTable.CompletionStarConfig config) => Complain();
        public void ShowGoalAsBasic() => Complain();
        public void ShowGoalAsGoldenMoku() => Complain();
        public void ShowGoalAsShark() => Complain();
        public void ShowStarAchieved() => Complain();
        public void UpdateCardsLeft(int cardsLeft, bool pulseText) => Complain();
        public void ScaleUpText() => Complain();
        public void BoldText() => Complain();
        public void RestTextFont() => Complain();
        public void ChangeTextColorToLowThreshold() => Complain();
        public void ChangeTextColorToDefault() => Complain();
        public void PlaySFX_5CardsLeft() => Complain();
        public void PlaySFX_0CardsLeft() => Complain();

        private static void Complain() => HOKU.Error(
            "The view is null for ICompletionStarView, most likely the controller is being called before the view has been created.",
            HOKU.Topic.SOLITAIRE_GAME);
    }
}
