namespace Halcyra.Networking;

/// <summary>Signs requests, so that the server knows who sent them and that nobody changed them.</summary>
public interface ISignatureProvider
{
    /// <summary>The headers to add to a request.</summary>
    IReadOnlyList<SignatureHeader> GenerateSignature(Uri uri, ReadOnlySpan<byte> body);
}

public readonly record struct SignatureHeader(string? Key, string? Value)
{
    public bool IsValid() => !string.IsNullOrEmpty(Key) && !string.IsNullOrEmpty(Value);
}
