using System.Text.Json;

public sealed class SplashScreenConfigController(ISplashScreenConfigDb configDb, IPlayerPrefsService playerPrefs, ICustomLogger logger)
    : ISplashScreenConfigController
{
    public const string SPLASH_SCREEN_SAVED_DATA_PP_KEY = "LORVANE_SPLASH_SCREEN_SAVED_DATA";

    private SplashScreenSavedData? savedData;

    public SplashScreenSavedData SavedData => savedData ??= Load();

    public void SetSplashScreenConfigForNextStartUp() => SetSaveData(configDb.GetActiveSplashScreenConfig(null));

    /// <summary>Without a theme the earlier choice stays.</summary>
    public void SetSaveData(ISplashScreenConfig? config)
    {
        if (config == null)
            return;
        SavedData.Take(config, configDb.IsFeatureEnabled());
        Save(SavedData);
    }

    private SplashScreenSavedData Load()
    {
        var stored = playerPrefs.GetString(SPLASH_SCREEN_SAVED_DATA_PP_KEY);
        if (string.IsNullOrEmpty(stored))
            return new SplashScreenSavedData();
        try
        {
            return JsonSerializer.Deserialize<SplashScreenSavedData>(stored) ?? new SplashScreenSavedData();
        }
        catch (JsonException exception)
        {
            logger.ErrorLog("SplashScreenConfigController - Cannot map JSON to SplashScreenSavedData object", exception);
            return new SplashScreenSavedData();
        }
    }

    private void Save(SplashScreenSavedData data)
    {
        try
        {
            playerPrefs.SetString(SPLASH_SCREEN_SAVED_DATA_PP_KEY, JsonSerializer.Serialize(data));
            playerPrefs.Save();
        }
        catch (Exception exception)
        {
            logger.ErrorLog("SplashScreenConfigController.Save() could not save to playerprefs", exception);
        }
    }
}
