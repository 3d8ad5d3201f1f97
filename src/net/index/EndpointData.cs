namespace Halcyra.IndexService;

/// <summary>Where a service is, with the labels that the index gives it.</summary>
public readonly record struct EndpointData(Uri Uri, IReadOnlyList<string> Labels);
