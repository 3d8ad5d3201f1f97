using Vexo.Utils;

[GameService]
public interface IVexoConfiguration : IConfiguration
{
    IDictionary<string, object?> ConfigurationData { get; }
}
