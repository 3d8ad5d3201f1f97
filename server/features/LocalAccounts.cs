using System.Buffers.Text;
using System.Collections.Concurrent;
using System.Collections.Specialized;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using System.Web;

namespace Server;

/// <summary>
/// The accounts of those who share an installation: a name, and a passphrase of which only a salted, slow digest is kept. Whoever logs in gets two signed
/// texts, by way of a code that lives for a minute. One names the account and is always the same; the other proves that somebody has just logged in, and
/// only both together open a save.
/// </summary>
internal sealed class LocalAccounts : Feature
{
    private const string IdentityType = "brontalId";
    private const int Rounds = 300_000;
    private const int DigestLength = 32;
    private const int LongestName = 14;
    private const int ShortestPassphrase = 6;

    /// <summary>So many wrong passphrases in a row cost nothing. Each further one doubles the pause.</summary>
    private const int FreeTries = 5;

    private static readonly TimeSpan FirstPause = TimeSpan.FromSeconds(5), LongestPause = TimeSpan.FromMinutes(15);

    private static readonly TimeSpan ProofHolds = TimeSpan.FromMinutes(10);
    private static readonly TimeSpan CodeHolds = TimeSpan.FromMinutes(1);

    private readonly ConcurrentDictionary<string, Code> codes = new();

    private Backend backend = null!;
    private BackendKeys keys = null!;

    public override IReadOnlyList<string> Schema =>
    [
        "create table local_account (name text primary key, salt text not null, digest text not null) without rowid",
        """
        alter table local_account add column wrong integer not null default 0;
        alter table local_account add column tried integer not null default 0;
        """,
    ];

    public override void Map(Routes routes, Backend backend)
    {
        (this.backend, keys) = (backend, backend.Keys);
        backend.Identities[IdentityType] = credentials => ReadAccount(credentials, backend.Options.Time.GetUtcNow());
        routes.PostBeside("account/v1/login", LogIn);
        routes.Get("identity/v1/auth/OKTA/authorize", GiveTokens);
    }

    private Reply LogIn(Call call)
    {
        var name = ((string?)call.Body["name"] ?? "").Trim().ToLowerInvariant();
        var passphrase = (string?)call.Body["passphrase"] ?? "";
        if (name.Length is 0 or > LongestName || passphrase.Length < ShortestPassphrase) return Refuse("too_short");
        var isNew = (bool?)call.Body["isNew"] == true;
        if (isNew) Found(name, passphrase);
        var known = backend.Transact(store => Try(store, name, call.Now));
        if (known == null) return Refuse("wrong");
        if (known.MustWait) return Refuse("wait");
        // Who hasn't heard that his new name stands asks for it again.
        if (!BackendKeys.SameText(known.Digest, Digest(passphrase, known.Salt))) return Refuse(isNew ? "taken" : "wrong");
        backend.Transact(store => store.Run($"update local_account set wrong = 0 where name = {name}"));
        return new JsonObject { ["status"] = "ok", ["redirect"] = SendBack(HttpUtility.ParseQueryString(call.Text("page")), name, call.Now) };
    }

    /// <summary>A name that somebody has already stays his.</summary>
    private void Found(string name, string passphrase)
    {
        if (backend.Transact(store => store.One<long>($"select 1 from local_account where name = {name}")) == 1) return;
        var salt = Convert.ToBase64String(RandomNumberGenerator.GetBytes(DigestLength));
        var digest = Digest(passphrase, salt);
        backend.Transact(store => store.Run($"insert or ignore into local_account (name, salt, digest) values ({name}, {salt}, {digest})"));
    }

    /// <summary>Each try counts as wrong until it has proved right, so that many at once bring nothing.</summary>
    private static Account? Try(Store store, string name, DateTimeOffset now)
    {
        var (seconds, known) = (now.ToUnixTimeSeconds(), store.All($"select salt, digest, wrong, tried from local_account where name = {name}", row =>
            new Account(row.GetString(0), row.GetString(1), row.GetInt32(2), row.GetInt64(3))).FirstOrDefault());
        if (known == null) return null;
        // A clock that ran ahead has tried it now.
        var last = Math.Min(known.Tried, seconds);
        if (seconds < last + PauseAfter(known.Wrong).TotalSeconds) known = known with { MustWait = true };
        store.Run($"update local_account set wrong = {(known.MustWait ? known.Wrong : known.Wrong + 1)}, tried = {(known.MustWait ? last : seconds)} where name = {name}");
        return known;
    }

    private static TimeSpan PauseAfter(int wrong) => wrong < FreeTries ? default
        : FirstPause * Math.Min(Math.Pow(2, wrong - FreeTries), LongestPause / FirstPause);

    private string SendBack(NameValueCollection page, string name, DateTimeOffset now)
    {
        var code = Base64Url.EncodeToString(RandomNumberGenerator.GetBytes(DigestLength));
        codes[code] = new Code(name, page["redirect_uri"] ?? "", page["code_challenge"] ?? "", now + CodeHolds);
        return $"{page["redirect_uri"]}?code={code}&state={Uri.EscapeDataString(page["state"] ?? "")}";
    }

    /// <summary>A code works once, and for nobody but who began the login.</summary>
    private Reply GiveTokens(Call call)
    {
        foreach (var (old, _) in codes.Where(one => one.Value.End < call.Now)) codes.TryRemove(old, out _);
        var challenge = Base64Url.EncodeToString(SHA256.HashData(Encoding.ASCII.GetBytes(call["state"])));
        if (!codes.TryRemove(call["code"], out var code) || code.RedirectUri != call["redirectUri"] || !BackendKeys.SameText(code.Challenge, challenge))
            return Reply.Refusal("invalid_grant", status: 400);
        return new JsonObject
        {
            ["scope"] = "openid", ["token_type"] = "Bearer", ["expires_in"] = (long)ProofHolds.TotalSeconds,
            ["id_token"] = Sign(code.Name, "account"), ["access_token"] = Sign($"{(call.Now + ProofHolds).ToUnixTimeSeconds()}", code.Name),
        };
    }

    private string? ReadAccount(JsonObject credentials, DateTimeOffset now) =>
        Read((string?)credentials["idToken"], "account") is { } name
        && Read((string?)credentials["accessToken"], name) is { } end && long.Parse(end) >= now.ToUnixTimeSeconds() ? name : null;

    /// <summary>The text and a signature, which holds for one purpose only.</summary>
    private string Sign(string text, string purpose) => $"{keys.Sign($"{purpose}\n{text}")}:{text}";

    private string? Read(string? signed, string purpose) =>
        signed?.Split(':', 2) is [_, var text] && BackendKeys.SameText(signed, Sign(text, purpose)) ? text : null;

    private static string Digest(string passphrase, string salt) => Convert.ToBase64String(
        Rfc2898DeriveBytes.Pbkdf2(passphrase, Convert.FromBase64String(salt), Rounds, HashAlgorithmName.SHA256, DigestLength));

    private static Reply Refuse(string status) => new JsonObject { ["status"] = status };

    private sealed record Account(string Salt, string Digest, int Wrong, long Tried)
    {
        public bool MustWait { get; init; }
    }

    private sealed record Code(string Name, string RedirectUri, string Challenge, DateTimeOffset End);
}
