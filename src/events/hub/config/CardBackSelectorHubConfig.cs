/*
 * Describes a hub card that offers three card backs until an end date, with a picture and an
 * optional goal that unlocks it. The fields hold the data and small checks each test one rule.
 * IsValid runs those checks in order, logs the first that fails and tells whether the config can
 * be used.
 */
using ExCardType = CardGlobals.ExCardType;

/// <summary>Three card backs of which the player chooses one for a while.</summary>
public interface ICardBackSelectorHubConfig : IBaseEventHubConfig
{
    string ImageUrl { get; }

    string RequiredGoalToUnlock { get; }

    string Id { get; }

    ExCardType OptionOneType { get; }

    ExCardType OptionTwoType { get; }

    ExCardType OptionThreeType { get; }

    DateTime GetEndDate(ITimeUtils timeUtils);

    bool IsValid(ICustomLogger? logger);

    bool HasRequiredGoalToUnlock();
}

public class CardBackSelectorHubConfig : BaseEventHubConfig, ICardBackSelectorHubConfig
{
    public ExCardType optionOneCardBackType;
    public ExCardType optionTwoCardBackType;
    public ExCardType optionThreeCardBackType;
    public string id = "";
    public string endDate = "";
    public string requiredGoalToUnlock = "";
    public string imageUrl = "";

    public string ImageUrl => imageUrl;

    public string RequiredGoalToUnlock => requiredGoalToUnlock;

    public string Id => id;

    public ExCardType OptionOneType => optionOneCardBackType;

    public ExCardType OptionTwoType => optionTwoCardBackType;

    public ExCardType OptionThreeType => optionThreeCardBackType;

    /// <summary>
    /// Built from the three fields at each access, so the checks see their present values.
    /// </summary>
    private ExCardType[] Options => [optionOneCardBackType, optionTwoCardBackType, optionThreeCardBackType];

    /// <summary>
    /// Parses the text anew at each call, so endDate must be filled; HasEventDate tells whether it
    /// is.
    /// </summary>
    public DateTime GetEndDate(ITimeUtils timeUtils) => timeUtils.GetDateTimeFromString(endDate).ToUniversalTime();

    public bool HasRequiredGoalToUnlock() => !string.IsNullOrEmpty(requiredGoalToUnlock);

    public bool HasEventDate() => !string.IsNullOrEmpty(endDate);

    /// <summary>
    /// Zero is accepted; only negative values fail.
    /// </summary>
    public bool AreValidCardBackIndices() => Options.All(static option => option >= 0);

    /// <summary>
    /// Values 4, 7 and 4 leave two distinct ones against three options, so the result is false.
    /// </summary>
    public bool AreCardBackIndicesUnique() => Options.Distinct().Count() == Options.Length;

    public bool HasImageUrl() => !string.IsNullOrEmpty(imageUrl);

    public bool IsValid(ICustomLogger? logger)
    {
        // Stops at the first failure: with neither date nor picture, only the date is reported.
        // The unlocking goal is optional and therefore not checked.
        var problem = !HasEventDate() ? "No event date"
            : !AreValidCardBackIndices() ? "Invalid card back index"
            : !AreCardBackIndicesUnique() ? "Non unique card back index"
            : !HasImageUrl() ? "No image url"
            : null;
        // A null logger only silences the message; the result stays the same.
        if (problem != null)
            logger?.ErrorLog($"CardBackSelectorHubConfig validation error({id}): {problem}", null);
        return problem == null;
    }
}
