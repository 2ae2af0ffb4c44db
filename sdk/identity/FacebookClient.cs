using System.Text.Json.Nodes;
using Nimbar.Cloud;
using static Nimbar.Native.Identity.TestAccounts;

namespace Nimbar.Identity;

/// <summary>
/// What the game asks of the provider of that name. This computer answers with test accounts: nothing is sent to anybody.
/// </summary>
public sealed class FacebookClient
{
    public sealed record AccessToken(string UserID, IReadOnlyList<string> Permissions);

    const int Provider = (int)CloudServices.IdentityProvider.Facebook;
    const int UsualPictureSide = 50;

    /// <summary>Answers a question in JSON.</summary>
    public Func<string, string> Server;

    /// <summary>While it is set, the client can't be initialised.</summary>
    public bool IsOutOfOrder;

    public FacebookClient() => Server = Respond;

    public static FacebookClient Current => World.Shared<FacebookClient>();

    public bool IsInitialised { get; private set; }
    public AccessToken? Token { get; private set; }
    public bool IsLoggedIn => Token is not null;

    /// <summary>How often the game has reported that it is in use.</summary>
    public int Activations { get; private set; }

    /// <summary>Whoever was logged in when the game ended still is.</summary>
    public void Initialise(Action done)
    {
        IsInitialised = !IsOutOfOrder;
        if (IsInitialised) Token = ReadToken([]);
        done();
    }

    public void ActivateApp() => Activations++;

    /// <summary>Lets the player choose an account. Whether he has done so can be seen when it is done.</summary>
    public void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action done) =>
        local_signInWithTestAccount(Provider, isSignedIn =>
        {
            if (isSignedIn) Token = ReadToken(permissions);
            done();
        });

    public void LogOut()
    {
        Token = null;
        local_signOutOfTestAccount(Provider);
    }

    /// <summary>Asks about the one who is logged in.</summary>
    /// <param name="path">Such as "/me?fields=id,name".</param>
    public void Get(string path, Action<GraphAnswer> answer) => local_callIdentityProvider(reached => answer(
        !reached ? GraphAnswer.Failed("The provider can't be reached.")
        : !IsLoggedIn ? GraphAnswer.Failed("Nobody is logged in.")
        : GraphAnswer.Read(Server(path))));

    static AccessToken? ReadToken(IReadOnlyList<string> permissions) =>
        local_getTestAccountID(Provider) is { } id ? new(id, permissions) : null;

    static string Respond(string path)
    {
        string id = local_getTestAccountID(Provider) ?? "", name = local_getTestAccountName(Provider) ?? "";
        if (path.StartsWith("/me/picture?")) return Picture(id, SizeIn(path, "width"), SizeIn(path, "height"));

        string[] parts = name.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var profile = new JsonObject { ["id"] = id, ["name"] = name, ["first_name"] = parts[0], ["short_name"] = parts[0] };
        if (parts.Length > 1) profile["last_name"] = parts[^1];
        if (parts.Length > 2) profile["middle_name"] = string.Join(' ', parts[1..^1]);
        profile["name_format"] = "{first} {last}";
        return profile.ToJsonString();
    }

    static string Picture(string id, int width, int height)
    {
        string address = "data:image/png;base64," + Convert.ToBase64String(TestPortrait.Draw(id, width, height));
        return new JsonObject { ["data"] = new JsonObject { ["url"] = address } }.ToJsonString();
    }

    static int SizeIn(string path, string name)
    {
        string? value = path[(path.IndexOf('?') + 1)..].Split('&')
            .FirstOrDefault(pair => pair.StartsWith(name + "="))?[(name.Length + 1)..];
        return int.TryParse(value, out int size) ? Math.Clamp(size, 1, TestPortrait.LongestSide) : UsualPictureSide;
    }
}
