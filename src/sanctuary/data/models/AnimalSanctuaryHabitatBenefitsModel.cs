public interface IAnimalSanctuaryHabitatBenefitsModel
{
    string HabitatType { get; }

    string AdultRarity { get; }

    int HappinessDecayRateMinutes { get; }

    int ThrivingPreAdultClubPointReward { get; }

    int ThrivingAdultClubPointReward { get; }

    string ReleaseRewardChestId { get; }

    string ReleaseRewardGiftbox { get; }
}

/// <summary>What an animal of one rarity brings its keeper.</summary>
public class AnimalSanctuaryHabitatBenefitsModel : IAnimalSanctuaryHabitatBenefitsModel
{
    public string habitatType = "";
    public string adultRarity = "";
    public int happinessDecayRateMinutes;
    public int thrivingPreAdultClubPointReward;
    public int thrivingAdultClubPointReward;
    public string releaseRewardChestId = "";
    public string releaseRewardGiftbox = "";

    public string HabitatType => habitatType;

    public string AdultRarity => adultRarity;

    public int HappinessDecayRateMinutes => happinessDecayRateMinutes;

    public int ThrivingPreAdultClubPointReward => thrivingPreAdultClubPointReward;

    public int ThrivingAdultClubPointReward => thrivingAdultClubPointReward;

    public string ReleaseRewardChestId => releaseRewardChestId;

    public string ReleaseRewardGiftbox => releaseRewardGiftbox;
}
