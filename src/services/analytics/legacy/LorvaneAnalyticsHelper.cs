/// <summary>Loads the player's analytics totals.</summary>
public static class LorvaneAnalyticsHelper
{
    /// <summary>
    /// Starts from null and relies on Load to put an object into the variable. The exclamation mark
    /// makes no check at run time.
    /// </summary>
    public static SavedData LoadSavedData()
    {
        SavedData? saved = null;
        GamePrefs.Inst.Load(ref saved);
        return saved!;
    }

    public class SavedData : IStorableRoot
    {
        public int totalTimesVolcanoCardUsed;
        public int totalTimesWildCardUsed;
        public int totalTimesUndoUsed;
        public int totalTimesMoreStockCardsUsed;
        public long totalAmountTokensPurchased;
        /// <summary>
        /// Whole cents, so 12 dollars and 34 cents count as 1234.
        /// </summary>
        public long totalAmountDollarsSpentInCents;
        public int totalTimesFreeChestMainButtonClicked;
        public int totalTimesFreeTokensCollected;
        public int totalTimesFacebookMainButtonClicked;
        public int totalTimesFacebookAskHelpClicked;
        public int totalTimesFacebookHelpOthersClicked;
        public int totalTimesFacebookCollectTokens;
        public int totalTimesVideosWatched;
        public int totalTimesCrossPromoGoClicked;
        public int totalTimesCrossPromoNoClicked;

        public void GetInfo(out string KEY) => KEY = "LorvaneAnalyticsHelperSavedData";

        /// <summary>
        /// A shallow copy is enough because the fields are plain numbers. A field of a reference
        /// type would be shared by both objects.
        /// </summary>
        public IStorable Clone() => (IStorable)MemberwiseClone();

        /// <summary>The money also counts for the running league.</summary>
        public void AddToTotalSpentInCents(int cents)
        {
            // The player's own total rises in any case, the league's only if there is data for a
            // current event. Nothing is saved here.
            totalAmountDollarsSpentInCents += cents;
            if (LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData() is { } league)
                league.eventSpent += cents;
        }
    }
}
