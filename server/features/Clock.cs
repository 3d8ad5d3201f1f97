using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>The signed time. The game also asks here whether there is a network at all.</summary>
internal sealed class Clock : Feature
{
    public override void Map(Routes routes, Backend backend) => routes.Get("/rest/currenttime", call =>
    {
        // The game takes only a number with a decimal point.
        var time = (call.Now.ToUnixTimeMilliseconds() / 1000m).ToString("F3", CultureInfo.InvariantCulture);
        return new JsonObject { ["time"] = time, ["signature"] = backend.Keys.Sign(time) };
    });
}
