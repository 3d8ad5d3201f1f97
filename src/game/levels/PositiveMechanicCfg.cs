/// <summary>Whether levels may deal moku cards onto the board to help the player.</summary>
public class PositiveMechanicCfg : ValidatedScriptableObject
{
    /// <summary>
    /// Levels give their chances in percent, so a setting of 25 becomes 0.25.
    /// </summary>
    private const float Percent = 0.01f;

    public bool EnablePositivePlayfieldCards;
    public bool DisableOnReplay;

    public float GetPositiveMechanicChance0to1(PlayfieldData playfieldData, bool alreadyCompleted)
    {
        if (!EnablePositivePlayfieldCards || alreadyCompleted && DisableOnReplay)
            return 0;
        var chance = GetLevelOnlyPositiveMechanicChance0to1(playfieldData, alreadyCompleted);
        // The availability of helper cards is asked only when the level has a chance above 0; if
        // they are not available, the result is 0.
        return chance > 0 && Services.Of<ISolitaireFeatureAvailability>().AreHelperCardsAvailable() ? chance : 0;
    }

    /// <summary>
    /// Without a level the chance is 1, not 0. A completed level uses its replay chance alone, so
    /// with 40 for the first game and 10 for a replay it gives 0.1.
    /// </summary>
    public static float GetLevelOnlyPositiveMechanicChance0to1(PlayfieldData? playfieldData, bool alreadyCompleted) =>
        !playfieldData.Exists() ? 1
        : alreadyCompleted ? playfieldData.replayPositiveMechanicChance * Percent
        : playfieldData.positiveMechanicChance * Percent;
}
