using System.Text.Json.Nodes;

namespace Server;

/// <summary>How hard single levels are made for everybody, by how players fare in them. The levels are measured before they come here, so none is tuned.</summary>
internal sealed class LevelTunings : Feature
{
    public override void Map(Routes routes, Backend backend)
    {
        routes.Get("lat/tunings", static _ => new JsonArray());
        routes.Post("lat/gameResult", static _ => new JsonArray());
    }
}
