/// <summary>What the search for a deal of a wanted difficulty found.</summary>
public static class PredeterminedGameDataContainers
{
    public class SimulationResult
    {
        public float currWinRate;
        public float targetWinRate;
        public bool foundDeal;
        public int seed;
        public TrackAndLevel? trackLevel;
        /// <summary>
        /// Null until a search stores a deal here, as neither constructor sets it.
        /// </summary>
        public SimulationDealResult? bestDealResult;

        public SimulationResult(float currWinRate, float targetWinRate, bool foundDeal) =>
            (this.currWinRate, this.targetWinRate, this.foundDeal) = (currWinRate, targetWinRate, foundDeal);

        /// <summary>
        /// Leaves foundDeal false, so whoever creates the result has to set it once a deal is
        /// found.
        /// </summary>
        public SimulationResult(float currWinRate, float targetWinRate, TrackAndLevel trackLevel) =>
            (this.currWinRate, this.targetWinRate, this.trackLevel) = (currWinRate, targetWinRate, trackLevel);
    }

    public class SimulationDealResult : IComparable<SimulationDealResult>
    {
        public float winRate;

        /// <summary>How far that is from the target.</summary>
        public float winRateThreshold;
        public List<ICard> playfieldCards = [];
        public List<ICard> stockCards = [];
        public List<string> playInstructions = [];

        /// <summary>Where chance stood: from there the same deal comes again.</summary>
        internal ulong chanceBefore;

        /// <summary>
        /// Sorts the deal nearest to the target first. With a target of 0.5, deals at 0.4 and 0.55
        /// are 0.1 and 0.05 away, so the second comes first. A null counts as a distance of 0.
        /// </summary>
        public int CompareTo(SimulationDealResult? other) => winRateThreshold.CompareTo(other?.winRateThreshold ?? 0);
    }

    public class SimResultsForDebugMenu
    {
        public List<TrackAndLevel> failedLevels = [];
        public List<SimulationResult> successLevels = [];
        public List<SimulationResult> bestWinResultssForSuccessLevels = [];
        /// <summary>
        /// Starts at -1, whereas SimulationResult.seed starts at 0, so an unset seed looks
        /// different in the two.
        /// </summary>
        public int currSimSeed = -1;
    }
}
