/*
 * Reads the links and the device token out of the backend's answer and looks up addresses by name.
 * BaseNetConfig.Configure calls ApplyConfiguration, which takes the app id, then the links, then
 * the token, and throws at the first that is missing. Configure logs that exception and leaves
 * ConfiguredState as it was, but what was read before the throw stays in place.
 */
using System.Globalization;

namespace Jorn.V1_1.Networking;

/// <summary>The platform's own index: links by name, and the device's token for them.</summary>
public sealed class FabricConfig : BaseNetConfig
{
    private readonly Dictionary<string, string> IndexUrls = [];

    public string? AppId { get; private set; }

    public string? TokenType { get; private set; }

    public string? AccessToken { get; private set; }

    public long Expiration { get; private set; }

    public string? GetUrlForKey(string key)
    {
        if (string.IsNullOrEmpty(key))
        {
            Log.Error("Cannot lookup URL for null/empty key!");
            return null;
        }
        // Null for an unknown name, but an empty string for a link whose address was null, since
        // ApplyConfiguration stores that as empty text. Both are logged.
        var url = IndexUrls.GetValueOrDefault(key);
        if (string.IsNullOrEmpty(url))
            Log.Error("Key not found or bad URL!");
        return url;
    }

    public override ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data)
    {
        // The throw comes before the assignment, so an answer without a text here keeps the former
        // id.
        AppId = Required(data).GetValueOrDefault("appId") as string ?? throw new InvalidDataException("Configuration data did not contain app id!");
        if (!TryGetSubConfig(data, "_links", out var links) || links == null)
            throw new InvalidDataException("Configuration data did not contain fabric index!");
        // Cleared once the new links are known to be there, so an answer without them keeps the
        // former ones. Add below would throw on names left from an earlier answer.
        IndexUrls.Clear();
        foreach (var (name, link) in links)
            if (link is Dictionary<string, object?> target && target.TryGetValue("href", out var address))
                IndexUrls.Add(name, $"{address}");
        if (!TryGetSubConfig(data, "deviceToken", out var token) || token == null || !TryApply(token))
            throw new InvalidDataException("Configuration data did not contain fabric device token!");
        return ConfigureResult.ConfigurationModified;
    }

    /// <summary>
    /// The former token is dropped first, so a refused one does not leave old values behind. The
    /// type is read when there is an access token, so the one test of TokenType covers both.
    /// </summary>
    private bool TryApply(IReadOnlyDictionary<string, object?> token)
    {
        (TokenType, AccessToken, Expiration) = (null, token.GetValueOrDefault("access_token") as string, 0);
        if (!string.IsNullOrEmpty(AccessToken))
            TokenType = token.GetValueOrDefault("token_type") as string;
        if (string.IsNullOrEmpty(TokenType))
        {
            Log.Error("Improperly formatted token response!");
            return false;
        }
        try
        {
            // A missing "exp" converts to 0 and is accepted; text that is no number is refused.
            Expiration = Convert.ToInt64(token.GetValueOrDefault("exp"), CultureInfo.InvariantCulture);
            return true;
        }
        catch (Exception exception) when (exception is FormatException or InvalidCastException or OverflowException)
        {
            Log.Exception(new InvalidDataException("Improperly formatted token response!", exception));
            return false;
        }
    }
}
