using System.Security.Cryptography;
using Blueline.Platform.Cloud;

namespace Blueline.Platform;

/// <summary>The users of this computer, and which of them is playing. There is always one: at first a guest.</summary>
public sealed class Users
{
    internal sealed class Roll
    {
        public List<User> All { get; set; } = [];
        public string CurrentId { get; set; } = "";
    }

    public const string GuestName = "Guest";
    const int IdLength = 12;

    /// <summary>
    /// Begins the name of an entry that ends with its user's own. The file has entries' names twice, on pages far apart, so that
    /// his outlasts a damaged roll.
    /// </summary>
    const string NameEntry = "name/";

    readonly Store store;
    readonly Document<Roll> roll;

    internal Users(Machine machine)
    {
        store = machine.Store;
        roll = machine.PerMachine("users", MachineJson.Default.Roll);
        FindTheLost();
        foreach (var user in All.Where(user => user.Name != GuestName && KnownNameOf(user.Id) is null)) NoteName(user);
        Current = Find(roll.Value.CurrentId) ?? Add(GuestName);
        if (roll.Value.CurrentId != Current.Id) roll.Edit().CurrentId = Current.Id;
    }

    /// <summary>Another user is the current one now. The game hears of it afterwards.</summary>
    public event Action? Switched;

    public User Current { get; private set; }

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<User> All => roll.Value.All;

    public User? Find(string? id) => All.FirstOrDefault(user => user.Id == id);

    public User Add(string name)
    {
        var user = new User { Id = RandomNumberGenerator.GetHexString(IdLength, lowercase: true), Name = name };
        roll.Edit().All.Add(user);
        return user;
    }

    /// <summary>Another user is known to the others by this name.</summary>
    [Export("local_isGamerNameTaken")]
    public bool IsGamerNameTaken(string name) => All.Any(user => user != Current && user.GamerName == name);

    public void SetName(User user, string name)
    {
        roll.Edit();
        user.Name = name;
        NoteName(user);
    }

    public void SetGamerName(User user, string name)
    {
        roll.Edit();
        user.GamerName = name;
    }

    /// <summary>Changes the user for the platform's services; telling the game is the caller's task.</summary>
    public void SwitchTo(User user)
    {
        Current = user;
        roll.Edit().CurrentId = user.Id;
        Switched?.Invoke();
    }

    /// <summary>A list that was damaged lacks users whose games are sound. Everybody who has played has a profile.</summary>
    void FindTheLost()
    {
        string[] players = [.. store.OwnersOf(Profiles.Name)];
        string[] lost = [.. players.Where(id => Find(id) is null)];
        if (lost is not [])
        {
            roll.Edit().All.RemoveAll(user => !store.NamesOf(user.Id).Any());
            roll.Value.All.AddRange(lost.Select(id => new User { Id = id, Name = KnownNameOf(id) ?? GuestName }));
        }
        if (players is not [] && Find(roll.Value.CurrentId) is null)
            roll.Edit().CurrentId = players.MaxBy(id => Profiles.LastActivityOf(id, store))!;
    }

    void NoteName(User user) => store.MarkEdited(new(user.Id, NameEntry + user.Name), () => []);

    string? KnownNameOf(string id) =>
        store.NamesOf(id).FirstOrDefault(name => name.StartsWith(NameEntry, StringComparison.Ordinal))?[NameEntry.Length..];
}
