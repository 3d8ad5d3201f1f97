namespace Jorn.V1_1;

public static class GraphicsHelper
{
    private static API api;

    public enum API
    {
        NotYetCalculated = 0,
        DirectX = 1,
        Other = 2,
    }

    public static bool IsDirectX
    {
        get
        {
            if (api == API.NotYetCalculated)
                api = Device.GraphicsVersion.StartsWith("Direct", StringComparison.Ordinal) ? API.DirectX : API.Other;
            return api == API.DirectX;
        }
    }
}
