/// <summary>
/// Defines the scenery around the cards for each theme, with showing and hiding in a shared base
/// class. Each concrete class names its theme and goes through Sole: LoadAndCall asks for the view
/// there, and the view claims its place when created and leaves it when destroyed. Hide only
/// switches the object off, so that it can be shown again, while UnloadInstance gives the instance
/// up for good.
/// </summary>
public interface IClubRaceInGameThemeView
{
    IClubRaceThemeManager.ThemeType ThemeType { get; }

    void Show();

    void Hide();

    void UnloadInstance();
}

/// <summary>What lies around the cards of a race's games, in the looks of one theme.</summary>
public abstract class ClubRaceInGameThemeView : Component, IClubRaceInGameThemeView
{
    public abstract IClubRaceThemeManager.ThemeType ThemeType { get; }

    public virtual void Show() => GameObject.SetActive(true);

    public virtual void Hide()
    {
        // The object may already be destroyed when its owner hides all it has kept, and switching
        // it then would fail.
        if (this.Exists())
            GameObject.SetActive(false);
    }

    public abstract void UnloadInstance();
}

[CanUnloadPrefabInstance]
public sealed class ClubRaceOriginalInGameThemeView : ClubRaceInGameThemeView
{
    public override IClubRaceThemeManager.ThemeType ThemeType => IClubRaceThemeManager.ThemeType.Original;

    /// <summary>
    /// The view is handed over through the callback, not returned. It may be null, so callers check
    /// it before use.
    /// </summary>
    public static void LoadAndCall(Action<ClubRaceOriginalInGameThemeView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubRaceOriginalInGameThemeView>.Use(action, callOnFailure, activityIndicator);

    public override void UnloadInstance() => PrefabInstance.UnloadInstance(this);

    protected override void OnCreated() => Sole<ClubRaceOriginalInGameThemeView>.Claim(this);

    protected override void OnDestroyed() => Sole<ClubRaceOriginalInGameThemeView>.Leave(this);
}

/// <summary>
/// Works as the original theme does, but under its own type. Use, Claim and Leave must all name
/// this same class, or a view would be claimed in one place and sought in another.
/// </summary>
[CanUnloadPrefabInstance]
public sealed class ClubRaceNightInGameThemeView : ClubRaceInGameThemeView
{
    public override IClubRaceThemeManager.ThemeType ThemeType => IClubRaceThemeManager.ThemeType.Night;

    public static void LoadAndCall(Action<ClubRaceNightInGameThemeView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubRaceNightInGameThemeView>.Use(action, callOnFailure, activityIndicator);

    public override void UnloadInstance() => PrefabInstance.UnloadInstance(this);

    protected override void OnCreated() => Sole<ClubRaceNightInGameThemeView>.Claim(this);

    protected override void OnDestroyed() => Sole<ClubRaceNightInGameThemeView>.Leave(this);
}
