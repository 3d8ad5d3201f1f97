/*
 * Parameter objects for ILevelAnalyticHelper.SendEventForParams; the quit result copies its
 * constructor values into readonly fields, fixed from then on.
 */
namespace LorvaneGame.Analytics.Params;

public abstract class LevelEventParams;

[NotBuilt]
public sealed class QuitGameResultLevelEventParams(int gameDuration, bool didUseAnyItems, bool didUseAnyUsefulItems) : LevelEventParams
{
    public readonly int gameDuration = gameDuration;
    public readonly bool didUseAnyItems = didUseAnyItems;
    public readonly bool didUseAnyUsefulItems = didUseAnyUsefulItems;
}
