using System.Collections;

namespace Brontal.Analytics;

/// <summary>The maker's collector of events. It gives each device a token and takes batches, a few at once.</summary>
public sealed class CollectorRestApi(IBrontalWebRequestFactory requests)
{
    private const string Tag = "MIRANDEL-ANALYTICS BellwynCollectorRestApi";
    private const string ContentType = "application/x-msgpack";
    private const int TIMEOUT_SECONDS = 45;
    private const int MostAtOnce = 6;
    private const float Pause = 0.5f;

    /// <summary>Refusals that no retry changes.</summary>
    private static readonly int[] RegisterRefusals = [400, 401];
    private static readonly int[] EventRefusals = [400, 401, 413];

    private int underWay;

    /// <param name="tell">Hears how it went, and the device token.</param>
    public IEnumerator Register(Dictionary<string, object?> properties, Action<RoutineResult, string?> tell) =>
        Post("register", CommonConfig.GetConfig()?.RegisterCollectorDomain, MessagePack.Write(properties), RegisterRefusals,
            (result, reply) => tell(result, reply?.ElementAtOrDefault(2) as string));

    public IEnumerator SendBatchEvents(byte[] batch, Action<RoutineResult> tell)
    {
        while (underWay >= MostAtOnce)
            yield return new WaitForSeconds(Pause);
        underWay++;
        try
        {
            yield return Post("event", CommonConfig.GetConfig()?.EventCollectorDomain, batch, EventRefusals, (result, _) => tell(result));
        }
        finally
        {
            underWay--;
        }
    }

    /// <summary>The first two members of every reply are whether it worked, and why not.</summary>
    private static List<object?>? ReadReply(byte[] data)
    {
        try
        {
            return MessagePack.Read(data) as List<object?>;
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    private IEnumerator Post(string endpoint, string? domain, byte[] body, int[] refusals, Action<RoutineResult, List<object?>?> tell)
    {
        var apiKey = CommonConfig.GetApiKey();
        using var request = requests.GetPostWebRequest($"https://{apiKey}.{domain}/{endpoint}", body);
        request.Timeout = TIMEOUT_SECONDS;
        request.SetRequestHeader("Accept", ContentType);
        request.SetRequestHeader("Content-Type", ContentType);
        request.SetRequestHeader("x-brontal-bellwyn-auth", apiKey ?? "");
        yield return request.SendWebRequest();
        var reply = ReadReply(request.Data);
        if (!request.HasError && reply is [true, ..])
        {
            tell(RoutineResult.OK, reply);
            yield break;
        }
        // The address would show the key.
        ZBLogger.LogError($"Error executing {request.Method} on {endpoint} with error: {reply?.ElementAtOrDefault(1) ?? request.Error}", Tag);
        tell(refusals.Contains(request.ResponseCode) ? RoutineResult.ERROR_NO_RETRAYABLE : RoutineResult.ERROR_RETRAYABLE, null);
    }
}
