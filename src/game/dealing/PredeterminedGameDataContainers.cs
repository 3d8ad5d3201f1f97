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
        public SimulationDealResult? bestDealResult;
    }

    public class SimulationDealResult : IComparable<SimulationDealResult>
    {
        public float winRate;
        public float winRateThreshold;
        public List<ICard> playfieldCards = [];
        public List<ICard> stockCards = [];
        public List<string> playInstructions = [];

        public int CompareTo(SimulationDealResult? other) => winRateThreshold.CompareTo(other?.winRateThreshold ?? 0);
    }
}
