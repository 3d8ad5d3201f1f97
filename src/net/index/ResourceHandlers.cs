/*
 * Describes two resources of the index, the endpoint table and the device, each by its name, the
 * parameters to send and a reader for the JSON that comes back. IndexManager uses name and
 * parameters together as its key, so a change in what is written here also changes what counts as
 * the same resource. The private classes mirror the endpoint JSON and end as EndpointData.
 */
using Halcyra.Utils.Json;

namespace Halcyra.IndexService;

/// <summary>The table of services by their keys.</summary>
public sealed class EndpointsResourceHandler(string installId) : IResourceHandler<Dictionary<string, EndpointData>>
{
    public string ResourceName => "endpoints";

    /// <summary>
    /// Handlers made with the same install id write the same text and so share one kept table,
    /// though they are different objects.
    /// </summary>
    public string GetResourceParametersJson() => JsonText.Write(new Dictionary<string, string> { ["install_id"] = installId });

    /// <summary>
    /// Missing values give an empty table, but a single entry without a valid address throws for
    /// all of them, and IndexManager then keeps the raw text instead.
    /// </summary>
    public object DeserializeResource(string json) =>
        (JsonText.Read<Table>(json)?.values ?? []).ToDictionary(static pair => pair.Key, static pair => pair.Value.ToData());

    private sealed class Table
    {
        public Dictionary<string, Entry>? values;
    }

    private sealed class Entry
    {
        public string? value;
        public Metadata? metadata;

        /// <summary>
        /// Labels may be absent and become an empty list; the address may not.
        /// </summary>
        public EndpointData ToData() =>
            new(new Uri(value ?? throw new KeyNotFoundException("the property value does not exist")), metadata?.labels ?? []);
    }

    private sealed class Metadata
    {
        public string[]? labels;
    }
}

/// <summary>Makes the device known and learns the id that the platform gives it.</summary>
public sealed class DeviceResourceHandler(DeviceResourceHandler.DeviceIdentifiers deviceIdentifiers) : IResourceHandler<DeviceResourceHandler.Resource>
{
    public string ResourceName => "device";

    public string GetResourceParametersJson() =>
        JsonText.Write(new Dictionary<string, object?> { ["device_identifiers"] = deviceIdentifiers.Written() });

    public object DeserializeResource(string json) => JsonText.Read<Resource>(json);

    public struct Resource
    {
        public string? synthetic_id;
    }

    /// <summary>Only what is known travels.</summary>
    public struct DeviceIdentifiers
    {
        public string? install_id;
        public string? idfv;
        public string? idfa;
        public string? android_id;
        public string? googleAdId;
        public string? amazonAdId;
        public IDictionary<string, string?>? additionalData;

        /// <summary>
        /// Nulls are dropped inside additionalData first and then at the top. With install_id "a"
        /// and additionalData holding only x = null, the inner dictionary comes out empty, is
        /// replaced by null and falls away, which leaves install_id alone. Empty strings stay.
        /// </summary>
        internal readonly Dictionary<string, object?> Written()
        {
            var additional = additionalData?.Where(static pair => pair.Value != null).ToDictionary();
            // The keys come from the field names, so renaming a field changes what is sent.
            return new Dictionary<string, object?>
            {
                [nameof(install_id)] = install_id,
                [nameof(idfv)] = idfv,
                [nameof(idfa)] = idfa,
                [nameof(android_id)] = android_id,
                [nameof(googleAdId)] = googleAdId,
                [nameof(amazonAdId)] = amazonAdId,
                [nameof(additionalData)] = additional is { Count: > 0 } ? additional : null,
            }.Where(static pair => pair.Value != null).ToDictionary();
        }
    }
}

public static class ResourceHandlers
{
    public static class Device
    {
        /// <summary>
        /// Leaves idfv and idfa null, so they are not sent. The dictionary is not copied: changes
        /// made to it before Written runs still show in the request.
        /// </summary>
        public static DeviceResourceHandler Android(string? installId, string? androidId, string? googleAdId, string? amazonAdId,
            IDictionary<string, string?>? additionalData) => new(new DeviceResourceHandler.DeviceIdentifiers
        {
            install_id = installId,
            android_id = androidId,
            googleAdId = googleAdId,
            amazonAdId = amazonAdId,
            additionalData = additionalData,
        });
    }
}
