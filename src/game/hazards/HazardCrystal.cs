/// <summary>The crystal: a corner for each suit, to be filled by cards of that suit.</summary>
[NotBuilt]
public partial class HazardCrystal : Component
{
    public CrystalHazardSetting crystalHazardSetting;

    public CrystalHazardReward rewardSettings => crystalHazardSetting.rewardSettings;

    public void SetCrystalHazard(bool isTutorial)
    {
    }

    public void EnableCrystalHazardGOs(bool enable)
    {
    }

    public bool IsSuitLocked(Card.Suit suit) => false;

    public bool IsAnyPassedInSuitLocked(Card.Suit[] suits) => false;

    public void UnlockSuit(Card.Suit suit)
    {
    }

    public bool IsCrystalHazardUnlocked() => false;

    public int CountSuitsLocked() => 0;

    public void PlayClearCrystalHazardSingle(Card.Suit suit)
    {
    }

    public void UnlockAllLocksLogicOnly()
    {
    }

    public void PlayCrystalHazardDisplay()
    {
    }

    public void PlayCrystalHazardVanish()
    {
    }

    public void PlayClearCrystalHazardComplete()
    {
    }

    [Serializable]
    public partial struct CrystalHazardSetting
    {
        public CrystalHazardReward rewardSettings;
    }

    [Serializable]
    public partial struct CrystalHazardReward
    {
        public enum CrystalRewardType
        {
            PercentageOfEntryCost = 0,
            WildCard = 1,
        }

        public CrystalRewardType rewardType;
        public float percentageOfEntryCost;
    }
}
