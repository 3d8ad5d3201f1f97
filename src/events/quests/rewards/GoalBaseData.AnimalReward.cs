public abstract partial class GoalBaseData
{
    /// <summary>One of those that suit the sanctuary best now.</summary>
    public GoalAnimalRewardData? GetAnimalRewardData()
    {
        var sanctuary = Services.Of<IAnimalSanctuaryManager>();
        var hasNoAnimal = sanctuary.GetTotalAnimals() == 0;
        // The override flag must match exactly, so a player with animals gets none of the rewards
        // marked for those without. A failed check weighs more than any passed one: room but
        // crates ready gives 1 - 1000 = -999, and a reward that checks nothing wins with 0.
        var suited = GetAnimalRewardsData().Where(reward => reward.minAnimalOverride == hasNoAnimal).GroupBy(ScoreOf).MaxBy(static group => group.Key)?.ToList();
        if (suited != null)
            return suited[Chance.Range(0, suited.Count)];
        HOKU.Error("Could not find Animal Sanctuary reward data", HOKU.Topic.ANIMAL_SANCTUARY);
        return null;

        int ScoreOf(GoalAnimalRewardData reward) => (reward.checkAnimalSpace ? Score(sanctuary.CheckRoomForMoreAnimals()) : 0)
            + (reward.checkCrates ? Score(!sanctuary.CheckCratesReady()) : 0);
    }

    private static int Score(bool suits) => suits ? 1 : -1000;
}
