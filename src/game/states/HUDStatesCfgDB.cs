/// <summary>The buttons that each screen allows.</summary>
public class HUDStatesCfgDB : ValidatedScriptableObject
{
    public HUDStatesCfg[] hudStates = [];

    public static HUDStatesCfgDB? Inst => LorvaneGlobals.Inst?.hudStatesCfgDB;

    [Serializable]
    public class HUDStatesCfg
    {
        public string name = "";

        /// <summary>The screen itself says when its buttons may show.</summary>
        public bool waitForRefreshToShowHud;
        public bool portrait_CoinBal_Buy;
        public bool starRewards;
        public bool back;
        public bool inbox;
        public bool club;
        public bool freeCoins;
        public bool quest;
        public bool leaderBoard;
        public bool rankedEvents;
        public bool threeOffers;
        public bool piggyBank;
        public bool friendCenter;
        public bool clubChat;
        public bool eventLevels;
        public bool seasonalEvent;
        public bool eventHub;
        public bool clubCompetition;
        public bool clubSeasonalEvent;
        public bool betupV2;
        public bool dadideZevuz;
        public bool clubRace;
        public bool mokuBar;
        public bool animalSanctuary;
        public bool animalHabitat;
        public bool animalReturn;
        public bool vidoruvurev;
        public bool clubGiftShop;
    }
}
