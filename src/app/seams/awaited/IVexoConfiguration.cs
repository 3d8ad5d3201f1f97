/// <summary>The application's configuration as its older services know it.</summary>
public interface IVexoConfiguration : Vexo.Utils.IConfiguration
{
    IDictionary<string, object?> ConfigurationData { get; }
}
