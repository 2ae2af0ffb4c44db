using System.Security.Cryptography;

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

    readonly Document<Roll> roll;

    internal Users(Machine machine)
    {
        roll = machine.PerMachine("users", MachineJson.Default.Roll);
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

    public void SetName(User user, string name)
    {
        roll.Edit();
        user.Name = name;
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
}
