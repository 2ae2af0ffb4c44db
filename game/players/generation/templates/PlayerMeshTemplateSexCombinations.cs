namespace ZazovaZido;

/// <summary>The templates of one player type, by sex; the first serves for a missing one.</summary>
public sealed record PlayerMeshTemplateSexCombinations(params PlayerMeshTemplate[] Templates)
{
    public PlayerMeshTemplate? GetMeshTemplate(PlayerData? player) =>
        player is null ? null : Templates.ElementAtOrDefault((int)player.Appearance.PlayerSex) ?? Templates.FirstOrDefault();
}
