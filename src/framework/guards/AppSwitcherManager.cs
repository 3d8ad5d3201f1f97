/// <summary>Takes requests to hide the bar or block the gestures of phones that have those; here nothing else happens.</summary>
public static class AppSwitcherManager
{
    public enum RequestType
    {
        Unspecified = 0,
        HideHomeBar = 1,
        DisableQuickSwitch = 2,
    }

    public static Request? RegisterRequest(RequestType type) => type == RequestType.Unspecified ? null : new Request(type);

    public static void UnregisterRequest(ref Request? request) => request = null;

    public static RequestType EDITORONLY_GetActiveState() => RequestType.Unspecified;

    public sealed class Request(RequestType type)
    {
        public readonly RequestType type = type;
    }
}

public class AppSwitcherRequestComponent : Component
{
    public AppSwitcherManager.RequestType requestType;

    private AppSwitcherManager.Request? activeRequest;

    protected override void OnEnabled() => activeRequest = AppSwitcherManager.RegisterRequest(requestType);
}
