/// <summary>Opens a player's profile. Whoever shows a face or a name leads here.</summary>
public static class PlayerProfileSpawner
{
    /// <param name="vexoMenuPostProfileCfgAssignmentShowCallback">Only where profiles are shown by the menu.</param>
    public static void SpawnProfile(PlayerProfileShowCfg profileShowCfg, Action? preShowCallback = null,
        Action<IVexoMenuUIController>? vexoMenuPostProfileCfgAssignmentShowCallback = null) =>
        Spawn(false, profileShowCfg, preShowCallback, vexoMenuPostProfileCfgAssignmentShowCallback);

    /// <summary>
    /// Differs from SpawnProfile in that the menu opens through WaitShow. With the V2 feature
    /// enabled both do the same.
    /// </summary>
    public static void SpawnProfileWaitShow(PlayerProfileShowCfg profileShowCfg, Action? preShowCallback = null,
        Action<IVexoMenuUIController>? vexoMenuPostProfileCfgAssignmentShowCallback = null) =>
        Spawn(true, profileShowCfg, preShowCallback, vexoMenuPostProfileCfgAssignmentShowCallback);

    /// <summary>
    /// The feature is asked about at each call, so the choice of view can change between two
    /// profiles. The new view receives neither waitShow nor menuCallback, so callers must not count
    /// on that callback.
    /// </summary>
    private static void Spawn(bool waitShow, PlayerProfileShowCfg profileShowCfg, Action? preShowCallback, Action<IVexoMenuUIController>? menuCallback)
    {
        if (Services.Of<IPlayerProfile_CfgDB_Wrapper>().V2FeatureEnabled())
            SpawnNewPlayerProfile(profileShowCfg, preShowCallback);
        else
            SpawnVexoMenuUIController(waitShow, profileShowCfg, preShowCallback, menuCallback);
    }

    private static void SpawnNewPlayerProfile(PlayerProfileShowCfg profileShowCfg, Action? preShowCallback) => PlayerProfileView.LoadAndCall(profile =>
    {
        // Runs once loading has called back, not when the profile is requested, and before the
        // view gets its data.
        preShowCallback?.Invoke();
        // Assigned before Show, so that the view knows whose profile it is when it opens.
        profile!.profileShowCfg = profileShowCfg;
        profile.Show();
    }, false, true);

    private static void SpawnVexoMenuUIController(bool waitShow, PlayerProfileShowCfg profileShowCfg, Action? preShowCallback,
        Action<IVexoMenuUIController>? menuCallback) => VexoMenuUIController.LoadAndCall(menu =>
    {
        preShowCallback?.Invoke();
        menu!.profileShowCfg = profileShowCfg;
        // Stands between assignment and showing: the callback finds profileShowCfg already set and
        // can still adjust the menu before it appears.
        menuCallback?.Invoke(menu);
        if (waitShow)
            menu.WaitShow();
        else
            menu.Show();
    }, false, true);
}
