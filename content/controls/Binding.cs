namespace Blueline.Content;

/// <summary>A named button: the keys that press it, and the pictures of its place on a pad and on the mouse.</summary>
/// <param name="Shown">The keys that hints name: for WASD and for the arrows where they differ.</param>
sealed record Binding(string Name, Key[] Shown, string PadPicture, params Key[] Others)
{
    public static readonly Binding
        Pass = new("Pass", [Key.J, Key.Z], "pad_south", Key.PadSouth, Key.MouseWheel) { MousePicture = "mouse_wheel" },
        Shoot = new("Shoot", [Key.K, Key.X], "pad_east", Key.PadEast, Key.MouseRight) { MousePicture = "mouse_right" },
        Poke = new("Poke", [Key.L, Key.C], "pad_west", Key.PadWest),
        Special = new("Special", [Key.I, Key.V], "pad_north", Key.PadNorth),
        Sprint = new("Sprint", [Key.LeftShift], "pad_bumper", Key.RightShift, Key.PadRightBumper, Key.PadRightTrigger),
        Skip = new("Skip", [Key.Space], "pad_south", Key.Enter, Key.PadSouth),
        Tap = new("Tap", [Key.Space], "pad_south", Key.Enter, Key.J, Key.Z, Key.PadSouth);

    /// <summary>
    /// Every key but those that pause or open the debug panel. Each is a button of its own, so that one which is still held from
    /// the play before doesn't hide the next.
    /// </summary>
    public static readonly Binding[] Each =
    [
        .. Enum.GetValues<Key>().Except([Key.Escape, Key.PadStart, Key.F1]).Select(key => new Binding($"{key}", [key], "")),
    ];

    /// <summary>Null where one clicks the button on the screen.</summary>
    public string? MousePicture { get; init; }

    public static void BindAll()
    {
        foreach (var binding in (ReadOnlySpan<Binding>)[Pass, Shoot, Poke, Special, Sprint, Skip, Tap, .. Each])
            Input.BindButton(binding.Name, [.. binding.Shown, .. binding.Others]);
        Input.BindAxis(AxisNames.Horizontal, [Key.Left, Key.A, Key.PadLeft], [Key.Right, Key.D, Key.PadRight], Vector2.UnitX);
        Input.BindAxis(AxisNames.Vertical, [Key.Down, Key.S, Key.PadDown], [Key.Up, Key.W, Key.PadUp], Vector2.UnitY);
    }
}
