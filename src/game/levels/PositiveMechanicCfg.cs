/// <summary>Whether levels may deal moku cards onto the board to help the player.</summary>
[NotBuilt]
public class PositiveMechanicCfg : ValidatedScriptableObject
{
    public bool EnablePositivePlayfieldCards;
    public bool DisableOnReplay;

    public float GetPositiveMechanicChance0to1(PlayfieldData playfieldData, bool alreadyCompleted) => 0;

    public static float GetLevelOnlyPositiveMechanicChance0to1(PlayfieldData playfieldData, bool alreadyCompleted) => 0;
}
