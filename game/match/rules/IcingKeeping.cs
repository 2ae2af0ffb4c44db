namespace ZazovaZido;

/// <summary>The keeper of the icing rule; he makes no calls yet.</summary>
public sealed class IcingKeeping : RuleKeeper
{
    public readonly Event<IcingInfo> OnIcing = new();
}
