namespace Brontal;

public interface IBrontalWebRequestFactory
{
    BrontalWebRequest GetWebRequest(string url);

    BrontalWebRequest GetPostWebRequest(string url, byte[] body);
}

public sealed class BrontalWebRequestFactory : IBrontalWebRequestFactory
{
    public BrontalWebRequest GetWebRequest(string url) => new(url, "GET");

    public BrontalWebRequest GetPostWebRequest(string url, byte[] body) => new(url, "POST", body);
}

/// <summary>A web request as the SDK's routines wait for it. When it is done, at most one of the three errors is set.</summary>
public sealed class BrontalWebRequest(string url, string method, byte[]? body = null) : IDisposable
{
    private const int FirstStatusOfFailure = 300;

    private readonly EngineWebRequest request = new(new Uri(url)) { Method = method, Body = body };

    /// <summary>There was no answer.</summary>
    public bool IsNetworkError => HasError && request.ResponseCode == 0;

    /// <summary>The answer is a refusal.</summary>
    public bool IsHttpError => HasError && request.ResponseCode >= FirstStatusOfFailure;

    public bool HasError => request.Error.Length > 0;

    public string Error => request.Error;

    /// <summary>0 when there was no answer.</summary>
    public int ResponseCode => request.ResponseCode;

    /// <summary>In seconds; 0 is no limit.</summary>
    public int Timeout
    {
        get => request.Timeout;
        set => request.Timeout = value;
    }

    public string Method => request.Method;

    public byte[] Data => request.Data;

    public string Text => request.Text;

    public void SetRequestHeader(string name, string value) => request.Headers[name] = value;

    public Wait SendWebRequest()
    {
        _ = request.Send();
        return new WaitUntil(() => request.IsDone);
    }

    public void Dispose() => request.Dispose();
}
