/// <summary>How a dialog queues: alerts come before dialogs.</summary>
public enum DialogType
{
    DIALOG = 0,
    ALERT = 1,
    SUB_DIALOG = 2,
    USER_INITIATED_ALERT = 3,
    USER_INITIATED_DIALOG = 4,
}
