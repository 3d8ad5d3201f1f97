/*
 * Reports the player's steps through the language dialog as UI events under one action name. Each
 * public method hands its own event word to Send, with the language where there is one. Send
 * catches and logs what goes wrong, so a failed report doesn't stop the dialog.
 */
using System.Runtime.CompilerServices;

public interface ILanguageSelectionAnalytics
{
    void SendLanguageSelectedEvent(string language);

    void SendLanguageSetEvent(string language);

    void SendConfirmButtonPressedEvent();

    void SendRestartedAppEvent();

    void SendLanguageSelectionMenuOpenedEvent();

    void SendExitLanguageSelectionPressedEvent();
}

public class LanguageSelectionAnalytics : ILanguageSelectionAnalytics
{
    private const string ACTION_NAME = "player_profile";

    public void SendLanguageSelectedEvent(string language) => Send("language_selected", language);

    public void SendLanguageSetEvent(string language) => Send("language_set", language);

    public void SendConfirmButtonPressedEvent() => Send("confirm_pressed");

    public void SendRestartedAppEvent() => Send("restarted_app");

    public void SendLanguageSelectionMenuOpenedEvent() => Send("opened_menu");

    public void SendExitLanguageSelectionPressedEvent() => Send("exited_menu");

    /// <summary>
    /// The compiler fills operation with the name of the calling method, such as
    /// SendRestartedAppEvent, for the log; callers must not pass it themselves.
    /// </summary>
    private static void Send(string what, string language = "", [CallerMemberName] string operation = "")
    {
        try
        {
            UIAnalyticHelper.SendLegacyUIEvent(ACTION_NAME, what, language);
        }
        catch (Exception exception)
        {
            HOKU.Error($"LanguageSelectionAnalytics.{operation} exception", HOKU.Topic.LANGUAGE_SELECTION, exception);
        }
    }
}
