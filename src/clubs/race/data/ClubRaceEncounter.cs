/// <summary>Somebody met at sea, who offers a small gain for certain or a larger one by luck. Texts are keys, gains are parts of the game's points.</summary>
public class ClubRaceEncounter
{
    public enum EncounterType
    {
        None = 0,
        Safe = 1,
        Risky = 2,
    }

    public string encounterSetId = "";
    public string encounterId = "";
    public string encounterTextKey = "";
    public int riskyChoice;
    public string riskyChoiceTextKey = "";
    public string riskyOutcomeTextKey = "";
    public float riskyOutcomeBonus;
    public float riskyLowestBonus;
    public float riskyHighestBonus;
    public int safeChoice;
    public string safeChoiceTextKey = "";
    public string safeOutcomeTextKey = "";
    public float safeOutcomeBonus;
}
