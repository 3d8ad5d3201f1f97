/*
 * Sends UI events through Trials.Run, which gets one delegate for the older form and one for the
 * newer. SendLegacyUIEvent takes loose values and builds the newer parameter object from them.
 * SendUIEventForParams goes the other way: it takes a ready object, gets its legacy dictionary,
 * and lets SendV2LegacyUIEventDirect unpack that into the older sender's arguments. The
 * interface's methods forward to the static ones, so both kinds of caller share one path.
 */
using System.Globalization;
using LorvaneEvents;

public interface IUIAnalyticHelper
{
    void SendUIEventForParams(AbstractBaseEventParams eventParams);

    void SendLegacyUIEvent(string action, string? value_varchar2, string? value_varchar3 = "", string? value_varchar4 = "", string? value_varchar5 = "",
        int value_int = 0, int value_int2 = 0, string? attr36 = null, string? attr37 = null, string? attr38 = null, string? attr39 = null,
        string? attr40 = null, string? attr41 = null, string? attr42 = null, string? attr43 = null, string? attr44 = null,
        string? attr45 = null, string? attr46 = null, string? attr56 = null, string? attr57 = null, string? attr59 = null,
        string? location = null, string? value_varchar6 = null);
}

/// <summary>The one way by which events of the interface are reported.</summary>
public sealed class UIAnalyticHelper : IUIAnalyticHelper
{
    private const string EventName = "ui_events";

    /// <summary>
    /// Only a null location picks the plain LegacyUIEventParams; any other string, even one without
    /// characters, goes out with its location. That constructor takes location last, after
    /// value_varchar6, while the older sender takes it before.
    /// </summary>
    public static void SendLegacyUIEvent(string action, string? value_varchar2, string? value_varchar3 = "", string? value_varchar4 = "", string? value_varchar5 = "",
        int value_int = 0, int value_int2 = 0, string? attr36 = null, string? attr37 = null, string? attr38 = null, string? attr39 = null,
        string? attr40 = null, string? attr41 = null, string? attr42 = null, string? attr43 = null, string? attr44 = null,
        string? attr45 = null, string? attr46 = null, string? attr56 = null, string? attr57 = null, string? attr59 = null,
        string? location = null, string? value_varchar6 = null) => Trials.Run(AnalyticsMigrationExperimentNames.LegacyUIEvents,
        () => LorvaneAnalyticsV2.SendLegacyV2UIEvent(action, value_varchar2, value_varchar3, value_varchar4, value_varchar5, value_int, value_int2,
            attr36, attr37, attr38, attr39, attr40, attr41, attr42, attr43, attr44, attr45, attr46, attr56, attr57, attr59, location, value_varchar6),
        () => Trials.Events.SendEventForParams(location == null
            ? new LegacyUIEventParams(action, value_varchar2, value_varchar3, value_varchar4, value_varchar5, value_int, value_int2, attr36, attr37,
                attr38, attr39, attr40, attr41, attr42, attr43, attr44, attr45, attr46, attr56, attr57, attr59, value_varchar6)
            : new LegacyUIEventWithLocationParams(action, value_varchar2, value_varchar3, value_varchar4, value_varchar5, value_int, value_int2,
                attr36, attr37, attr38, attr39, attr40, attr41, attr42, attr43, attr44, attr45, attr46, attr56, attr57, attr59, value_varchar6,
                location)));

    /// <summary>Only events of the interface go this way.</summary>
    public static void SendUIEventForParams(AbstractBaseEventParams eventParams)
    {
        // Built outside the trial, so the legacy data is made even if only the newer form is sent,
        // and an exception from it reaches the caller.
        var legacyData = eventParams.GetAsLegacyV2EventData();
        // A missing name reads as null and is refused too. The check stands before Trials.Run
        // because the catch there would turn the exception into a warning, and the caller would
        // not learn that it passed the wrong kind of event.
        if (legacyData.GetValueOrDefault("event_name") is not EventName)
            throw new ArgumentException("Invalid Event Type, must be ui_events");
        Trials.Run(AnalyticsMigrationExperimentNames.UIEvents, () => SendV2LegacyUIEventDirect(legacyData),
            () => Trials.Events.SendEventForParams(eventParams));
    }

    void IUIAnalyticHelper.SendUIEventForParams(AbstractBaseEventParams eventParams) => SendUIEventForParams(eventParams);

    /// <summary>
    /// Defaults are left out here because callers through the interface get those of the interface.
    /// </summary>
    void IUIAnalyticHelper.SendLegacyUIEvent(string action, string? value_varchar2, string? value_varchar3, string? value_varchar4, string? value_varchar5,
        int value_int, int value_int2, string? attr36, string? attr37, string? attr38, string? attr39,
        string? attr40, string? attr41, string? attr42, string? attr43, string? attr44,
        string? attr45, string? attr46, string? attr56, string? attr57, string? attr59,
        string? location, string? value_varchar6) =>
        SendLegacyUIEvent(action, value_varchar2, value_varchar3, value_varchar4, value_varchar5, value_int, value_int2, attr36, attr37, attr38, attr39, attr40,
            attr41, attr42, attr43, attr44, attr45, attr46, attr56, attr57, attr59, location, value_varchar6);

    /// <summary>Numbers among the texts are written as the newer form writes them.</summary>
    private static void SendV2LegacyUIEventDirect(Dictionary<string, object?> data)
    {
        // The action has to be there: a missing key or a value that is not a string throws inside
        // the delegate given to Trials.Run. The fallbacks for value_varchar3 to value_varchar5
        // repeat the defaults of SendLegacyUIEvent, so both ways send the same when a value is
        // left out.
        LorvaneAnalyticsV2.SendLegacyV2UIEvent((string)data["action"]!, Text("value_varchar2"), Text("value_varchar3", ""), Text("value_varchar4", ""),
            Text("value_varchar5", ""), Number("value_int"), Number("value_int2"), Text("attr36"), Text("attr37"), Text("attr38"), Text("attr39"),
            Text("attr40"), Text("attr41"), Text("attr42"), Text("attr43"), Text("attr44"), Text("attr45"), Text("attr46"), Text("attr56"),
            Text("attr57"), Text("attr59"), Text("location"), Text("value_varchar6"));

        // A missing key gives 0, and so does a null value, which Convert.ToInt32 turns into 0.
        // Fractions are rounded with halves going to the even number, so 2.5 becomes 2, and text
        // that is no number throws.
        int Number(string key) => Convert.ToInt32(data.GetValueOrDefault(key, 0), CultureInfo.CurrentCulture);

        // The fallback counts only for a missing key; a key that holds null gives null. Nine
        // digits are enough to read a float back exactly, so 0.1f becomes 0.100000001, with the
        // decimal sign of the current culture.
        string? Text(string key, string? otherwise = null) => !data.TryGetValue(key, out var value) ? otherwise : value switch
        {
            float number => number.ToString("G9", CultureInfo.CurrentCulture),
            _ => value?.ToString(),
        };
    }
}
