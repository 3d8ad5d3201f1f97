/*
 * A feature check as a service, separate from the VidoruvurevConfigDb asset.
 */
namespace Vidoruvurev;

[GameService]
public interface IVidoruvurevDbWrapper
{
    bool IsFeatureEnabled();
}
