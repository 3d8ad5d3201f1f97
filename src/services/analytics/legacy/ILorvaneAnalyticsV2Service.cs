/// <summary>The older analytics as features reach them.</summary>
public interface ILorvaneAnalyticsV2Service
{
    LorvaneAnalyticsV2.ISystemEvents SystemEvents { get; }

    /// <summary>The player's totals, kept on this device.</summary>
    LorvaneAnalyticsHelper.SavedData savedData { get; }

    IAnalyticHelperService Helpers { get; }

    void SendFtueEvent(FTUEEventParams eventParams);

    void SendEngineEvent(string ui_name);

    /// <summary>
    /// Calls through the interface take their defaults from here, not from the implementing class.
    /// value_varchar6 stands last, after location and away from its siblings, so optional values
    /// are best passed by name.
    /// </summary>
    void SendUIEvent(string action, string? value_varchar2, string? value_varchar3 = "", string? value_varchar4 = "", string? value_varchar5 = "",
        int value_int = 0, int value_int2 = 0, string? attr36 = null, string? attr37 = null, string? attr38 = null, string? attr39 = null,
        string? attr40 = null, string? attr41 = null, string? attr42 = null, string? attr43 = null, string? attr44 = null,
        string? attr45 = null, string? attr46 = null, string? attr56 = null, string? attr57 = null, string? attr59 = null,
        string? location = null, string? value_varchar6 = null);

    /// <summary>
    /// UIEvent has no attr45, attr46, attr56, attr57 or attr59, so an event that needs one of them
    /// has to use the overload with separate parameters.
    /// </summary>
    void SendUIEvent(UIEvent uiEvent);

    void SendBenefitUIEventAnalytics(BenefitAnalyticParams eventParams);

    void SendLevelEvent(LevelEventParams eventParams);

    int GetNextAccountEventNum();

    int GetNextDeviceEventNum();
}
