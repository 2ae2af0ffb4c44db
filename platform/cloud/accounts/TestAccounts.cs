using System.Security.Cryptography;
using System.Text.Json.Serialization;

namespace Blueline.Platform.Cloud;

/// <summary>
/// The identity providers, played by this computer. Their accounts are for trying things out: each is a name without a
/// password, which the player chooses in a dialog. This platform has no window, so it has the game draw that.
/// </summary>
public sealed class TestAccounts
{
    internal sealed record Account([property: JsonRequired] string ID, [property: JsonRequired] string Name);

    internal sealed class Book
    {
        public Dictionary<IdentityProvider, List<Account>> Known { get; set; } = [];

        /// <summary>For each provider, the ID of the account that is signed in there.</summary>
        public Dictionary<IdentityProvider, string> SignedIn { get; set; } = [];
    }

    public const int LongestName = 20;
    const int IdLength = 16;

    readonly LocalCloud cloud;
    readonly Machine machine;
    readonly Document<Book> book;
    Action<bool>? asker;

    internal TestAccounts(LocalCloud cloud)
    {
        this.cloud = cloud;
        machine = cloud.Machine;
        book = machine.PerMachine("testAccounts", CloudJson.Default.Book);

        // A sign-in that one user has begun must not end as another's.
        machine.Users.Switched += () => Choose(name: null);
        FindOwners();
        FindAccounts();
    }

    /// <summary>The provider for which the player is choosing an account.</summary>
    public IdentityProvider Question { get; private set; }

    /// <summary>Asks the player, and says in the end whether an account has been signed in.</summary>
    [Export("local_signInWithTestAccount")]
    public void SignIn(IdentityProvider provider, Action<bool> answer)
    {
        if (Question != IdentityProvider.None || provider == IdentityProvider.None)
        {
            machine.Later(() => answer(false));
            return;
        }
        asker = answer;
        Ask(provider);
    }

    /// <summary>Ends the question: with the name of a known account, with that of a new one, or with none to cancel.</summary>
    [Export("local_chooseTestAccount")]
    public void Choose(string? name)
    {
        if (asker is not { } answer) return;
        var provider = Question;
        var player = machine.Users.Current;
        asker = null;
        Ask(IdentityProvider.None);
        Call(reached =>
        {
            var account = reached && player == machine.Users.Current ? FindOrAdd(provider, name?.Trim()) : null;
            if (account is not null)
            {
                book.Edit().SignedIn[provider] = account.ID;
                cloud.Logins.Vouch(provider, account.ID);
            }
            answer(account is not null);
        });
    }

    [Export("local_signOutOfTestAccount")]
    public void SignOut(IdentityProvider provider) => book.Edit().SignedIn.Remove(provider);

    /// <summary>Says whether that account is still signed in at its provider, which then vouches for it once more.</summary>
    [Export("local_confirmTestAccount")]
    public bool Confirm(IdentityProvider provider, string id)
    {
        if (SignedIn(provider)?.ID != id) return false;
        cloud.Logins.Vouch(provider, id);
        return true;
    }

    /// <summary>Says whether a question to a provider gets through.</summary>
    [Export("local_callIdentityProvider")]
    public void Call(Action<bool> answer) => machine.Answer(Steered.Call, answer);

    [Export("local_getTestAccountID")]
    public string? SignedInID(IdentityProvider provider) => SignedIn(provider)?.ID;

    [Export("local_getTestAccountName")]
    public string? SignedInName(IdentityProvider provider) => SignedIn(provider)?.Name;

    [Export("local_getKnownTestAccountCount")]
    public int CountKnown(IdentityProvider provider) => WithGames(provider).Count();

    [Export("local_getKnownTestAccountName")]
    public string? KnownName(IdentityProvider provider, int index) => WithGames(provider).ElementAtOrDefault(index)?.Name;

    /// <summary>Whose game is open. None of a guest, who has no account.</summary>
    [Export("local_getPlayerName")]
    public string? PlayerName => cloud.Logins.HasIdentity(machine.Users.Current) ? machine.Users.Current.Name : null;

    /// <summary>Whose game was open when the present one began.</summary>
    [Export("local_getPredecessorName")]
    public string? PredecessorName => Predecessor?.Name;

    User? Predecessor => machine.Users.Find(machine.Users.Current.Predecessor);

    /// <summary>Opens his game again. The present one waits for its player.</summary>
    [Export("local_returnToPredecessor")]
    public void ReturnToPredecessor()
    {
        if (Predecessor is { } user) cloud.Logins.SwitchTo(user, login: null);
    }

    /// <summary>As when somebody withdraws an app's access on the provider's own pages.</summary>
    internal void Revoke(IdentityProvider provider)
    {
        if (SignedIn(provider) is not { } account) return;
        SignOut(provider);
        cloud.Events.Local_OnTestAccountRevoked(provider, account.ID);
    }

    /// <summary>
    /// Users who were found again without their list are called guests. If it was the list of identities that was damaged, a
    /// user's name tells whose account it is.
    /// </summary>
    void FindOwners()
    {
        User[] lost = [.. machine.Users.All.Where(user => user.Name != Users.GuestName && !cloud.Logins.HasIdentity(user))];
        foreach (var (provider, accounts) in book.Value.Known)
        {
            foreach (var account in accounts)
            {
                var user = cloud.Logins.OwnerOf(provider, account.ID);
                if (user is { Name: Users.GuestName }) machine.Users.SetName(user, account.Name);
                if (user is null && Array.Find(lost, user => user.Name == account.Name) is { } namesake)
                    cloud.Logins.Attach(new(provider, account.ID, account.Name), namesake);
            }
        }

        // Both lists are written together, so a damaged page mostly takes both. The names are left, and need new accounts. So do
        // several guests, whose names are lost too: the first to sign in would get another's game.
        User[] strangers = [.. machine.Users.All.Where(user => !cloud.Logins.HasIdentity(user))];
        bool areNamesLost = strangers.Count(user => user.Name == Users.GuestName) > 1;
        for (int i = 0; i < strangers.Length; i++)
        {
            string name = strangers[i].Name;
            if (name == Users.GuestName && !areNamesLost) continue;
            if (name == Users.GuestName) name += $" {i + 1}";
            cloud.Logins.Attach(new(IdentityProvider.Facebook, NewID(), name), strangers[i]);
        }
    }

    static string NewID() => RandomNumberGenerator.GetHexString(IdLength, lowercase: true);

    /// <summary>If it was this book that was damaged, the identities and their users' names tell what stood in it.</summary>
    void FindAccounts()
    {
        foreach (var (provider, identity, user) in cloud.Logins.Owned)
        {
            var known = Known(provider);
            if (known.Exists(account => account.ID == identity && CanBeChosen(account.Name))) continue;
            // What is left under his name would open no game.
            var others = known.Where(account => account.ID != identity
                && (account.Name != user.Name || cloud.Logins.OwnerOf(provider, account.ID) is not null));
            book.Edit().Known[provider] = [.. others, new(identity, user.Name)];
        }
    }

    void Ask(IdentityProvider provider)
    {
        Question = provider;
        cloud.Events.Local_OnTestAccountQuestion(provider);
    }

    Account? FindOrAdd(IdentityProvider provider, string? name)
    {
        if (name is null || !CanBeChosen(name)) return null;
        var known = Known(provider);
        if (known.Find(account => account.Name.Equals(name, StringComparison.CurrentCultureIgnoreCase)) is { } old) return old;
        var account = new Account(NewID(), name);
        book.Edit().Known[provider] = [.. known, account];
        return account;
    }

    static bool CanBeChosen(string name) =>
        name.Length is > 0 and <= LongestName && name == name.Trim() && !name.Any(char.IsControl);

    /// <summary>Without the names that were mistyped, and given up before a game began.</summary>
    IEnumerable<Account> WithGames(IdentityProvider provider) =>
        Known(provider).Where(account => cloud.Logins.OwnerOf(provider, account.ID) is not null);

    List<Account> Known(IdentityProvider provider) => book.Value.Known.GetValueOrDefault(provider) ?? [];

    Account? SignedIn(IdentityProvider provider) =>
        Known(provider).Find(account => account.ID == book.Value.SignedIn.GetValueOrDefault(provider));
}
