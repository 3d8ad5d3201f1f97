/// <summary>
/// Sends loose values as a legacy UI event with the fixed action "temp". The interface's method
/// forwards to the static one, which passes the values on to UIAnalyticHelper.SendLegacyUIEvent.
/// </summary>
public interface ITempAnalyticHelper
{
    /// <summary>
    /// Callers through the interface get these defaults, and callers of the static method get the
    /// ones written there, so the two lists have to be kept alike.
    /// </summary>
    void SendTempAnalytic(string? value_varchar2, string? value_varchar3 = "", string? value_varchar4 = "", string? value_varchar5 = "",
        int value_int = 0, int value_int2 = 0, string? attr36 = null, string? attr37 = null, string? attr38 = null, string? attr39 = null,
        string? attr40 = null, string? attr41 = null, string? attr42 = null, string? attr43 = null, string? attr44 = null,
        string? attr45 = null, string? attr46 = null, string? attr56 = null, string? attr57 = null, string? attr59 = null,
        string? location = null, string? value_varchar6 = null);
}

/// <summary>Sends an event of the interface that has no name of its own.</summary>
public partial class TempAnalyticHelper : ITempAnalyticHelper
{
    /// <summary>
    /// The values are passed on by position, and most neighbours share the type string, so a
    /// swapped pair would compile and land in the wrong field. value_varchar6 stands last, after
    /// location, and not beside the other texts.
    /// </summary>
    public static void SendTempAnalytic(string? value_varchar2, string? value_varchar3 = "", string? value_varchar4 = "", string? value_varchar5 = "",
        int value_int = 0, int value_int2 = 0, string? attr36 = null, string? attr37 = null, string? attr38 = null, string? attr39 = null,
        string? attr40 = null, string? attr41 = null, string? attr42 = null, string? attr43 = null, string? attr44 = null,
        string? attr45 = null, string? attr46 = null, string? attr56 = null, string? attr57 = null, string? attr59 = null,
        string? location = null, string? value_varchar6 = null) =>
        UIAnalyticHelper.SendLegacyUIEvent("temp", value_varchar2, value_varchar3, value_varchar4, value_varchar5, value_int, value_int2, attr36, attr37, attr38, attr39, attr40,
            attr41, attr42, attr43, attr44, attr45, attr46, attr56, attr57, attr59, location, value_varchar6);

    /// <summary>
    /// Written as an explicit implementation because a static method cannot implement an
    /// interface's instance method, and the two share one signature. The call inside finds the
    /// static method, since an explicit implementation cannot be reached by its simple name, so it
    /// does not call itself.
    /// </summary>
    void ITempAnalyticHelper.SendTempAnalytic(string? value_varchar2, string? value_varchar3, string? value_varchar4, string? value_varchar5,
        int value_int, int value_int2, string? attr36, string? attr37, string? attr38, string? attr39,
        string? attr40, string? attr41, string? attr42, string? attr43, string? attr44,
        string? attr45, string? attr46, string? attr56, string? attr57, string? attr59,
        string? location, string? value_varchar6) =>
        SendTempAnalytic(value_varchar2, value_varchar3, value_varchar4, value_varchar5, value_int, value_int2, attr36, attr37, attr38, attr39, attr40,
            attr41, attr42, attr43, attr44, attr45, attr46, attr56, attr57, attr59, location, value_varchar6);
}
