using Brontal.RemoteConfig;
using Brontal.RuleEngine;

namespace Brontal.Ads;

/// <summary>A condition under which a player sees no ads.</summary>
internal sealed record PlayerShieldRule(string Id, int Version, string Predicate)
{
    public override string ToString() => $$"""{"id":"{{Id}}","version":"{{Version}}","predicate":"{{Predicate}}"}""";
}

/// <summary>Some players get no ads at all, for the whole run of the program, and some none at this moment.</summary>
internal sealed class PlayerShieldService(IPredicateApi predicates, IDynamicRemoteConfigApi config)
{
    private bool hasLooked;
    private PlayerShieldRule? staticRule;
    private IReadOnlyList<PlayerShieldRule>? dynamicRules;

    public bool IsStaticShieldEnabled()
    {
        if (!hasLooked)
            staticRule = FindTriggered(ReadRules("static"));
        hasLooked = true;
        return staticRule != null;
    }

    /// <summary>Why the player sees none now; null if he may.</summary>
    public string? GetSkipReasonDetail() =>
        (IsStaticShieldEnabled() ? staticRule : FindTriggered(dynamicRules ??= ReadRules("dynamic"))) is { } rule
            ? $"Player Shield - {rule}"
            : null;

    private PlayerShieldRule? FindTriggered(IEnumerable<PlayerShieldRule> rules) => rules.FirstOrDefault(rule => predicates.Eval(rule.Predicate));

    private List<PlayerShieldRule> ReadRules(string kind) =>
    [
        .. config.GetConfigType(AdsDynamicRemoteConfig.Shield).GetAllConfigProperties(null, [$"rule_{kind}"]).Select(ReadRule).OfType<PlayerShieldRule>(),
    ];

    private static PlayerShieldRule? ReadRule(ConfigProperty property)
    {
        if (property.Json().Member<string>("predicate") is { } predicate)
            return new(property.id ?? "", property.version, predicate);
        ZBLogger.LogWarning($"[BRONTAL-ADS] Failed to parse Player Shield rule with key {property.key}");
        return null;
    }
}
