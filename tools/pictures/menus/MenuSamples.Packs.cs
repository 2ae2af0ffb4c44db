using Blueline.Content;
using ZazovaZido;
using static Blueline.Engine.UiBuilding;

namespace Blueline.Pictures;

// The club's cards and the packs that they come from.
public static partial class MenuSamples
{
    /// <summary>Every rarity and every mark; the last two are turned over.</summary>
    public static void PlayerCards(ScreenStage stage)
    {
        const int Count = 18;
        const float Width = 160;
        stage.Start();
        var source = FranchiseTeamManager.Instance!.TeamSource;
        var table = Grid(new(Width, Width * ClubCard.Tallness), Style.Gap.Large).Padded(88, Style.Gap.Large);
        World.Spawn(Screen("Cards", ScreenOrder.Sparkles, Style.Backdrop("menu_backdrop"), table));
        foreach (var (index, player) in source.Teams[0].PlayerData.Take(Count).Index())
        {
            var card = new PlayerCard((Card.Rarity)(index % Card.kRarityLevels))
            {
                OriginalPlayerId = player.PlayerId, OriginalTeamId = source.Teams[0].TeamId,
                Contracts = index % 5, JustAdded = index % 7 == 1,
            };
            card.InitializeCard(source);
            card.Role = index < 3 ? (HockeyConstants.SquadRole)index : HockeyConstants.SquadRole.None;
            var view = ClubCard.Template(Width, card.Position.IsGoalie()).Copy(table).Get<PlayerCardView>()!;
            view.SetAnimationEnabled(true);
            view.SetPlayer(card, index < Count - 2 ? PlayerCardView.InitialFacing.FaceUp : PlayerCardView.InitialFacing.FaceDown);
        }
    }
}
