using static Blueline.Content.ModePieces;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The panels that present an opponent or a boss.</summary>
static class OpponentPanels
{
    public const float Width = 392;

    const float HeaderHeight = 76, CrestSize = 100, CardWidth = 110, RewardSize = 72, BossRewardSize = 64, BossSize = 190;

    /// <param name="inDetail">With his attack and his defence.</param>
    public static SceneObject OfOpponent(bool inDetail)
    {
        var header = Plate(White, null,
            Plate(White).Across(Anchor.Bottom.Y, 0, 6).Take(out Image stripe),
            Headline("", 27).Wrapping().Inset(CrestSize, Gap.Small, Gap.Small, Gap.Tiny).Take(out Text name),
            Slot("Crest").Place(Anchor.Left, -Gap.Small, Gap.Tiny, CrestSize, CrestSize).Take(out Image crest));
        var cards = Enumerable.Range(0, GameMode.SkatersInASquad).Select(_ => CharacterCard.Build(CardWidth)).ToArray();
        var details = Row(Gap.Large,
            Label("", 20, Orange).Take(out Text attack),
            Label("", 20, Sky).Take(out Text defence));
        details.SetActive(inDetail);
        var theme = new ArcadeOpponentSelectTheme { Backgrounds = [header.Get<Image>()!], Highlights = [stripe] };
        var column = Column(Gap.Small,
            header.High(HeaderHeight),
            Headline("", TextSize.Large).Take(out Text rating),
            details,
            Row(Gap.Small + Gap.Tiny, [.. cards]).Padded(0, Gap.Tiny),
            Rewards("ArcadeOpponentSelect/Rewards", GameMode.kNumberOfPossibleRewards, RewardSize, out var places));
        return Panel("Opponent", column.Padded(PanelRim), theme, new OpponentPanel
        {
            TeamName = name, Overall = rating, Off = attack, Def = defence, Crest = crest, Theme = theme,
            Players = [.. cards.Select(card => card.Get<ArcadeCharacterCard>()!)],
            RewardContainers = places, RewardPrefabs = RewardWidget.Templates(RewardSize),
        }).Sized(Width, Auto);
    }

    public static SceneObject OfBoss()
    {
        var header = Plate(Red, Color.Lerp(Red, Night, 0.7f),
            Piece("boss").Place(Anchor.Left, 0, Gap.Medium, BossSize, BossSize).Pulsing(0.03f),
            Column(Gap.Tiny,
                Title(Term("ArcadeLadder/Boss"), 60),
                Headline("", TextSize.Body).Wrapping().Take(out Text name)).Inset(BossSize, Gap.Small, Gap.Small, Gap.Small));
        var column = Column(Gap.Small,
            header.High(BossSize - Gap.Large),
            Headline("", TextSize.Large).Take(out Text rating),
            Label(Term("ArcadeLadder/BossChallenge"), color: Palette.Ice),
            Rewards("ArcadeLadder/BossRewards", GameMode.kNumberOfPossibleBossRewards, BossRewardSize, out var places));
        return Panel("Boss", column.Padded(PanelRim), new OpponentPanel
        {
            TeamName = name, Overall = rating, RewardContainers = places, RewardPrefabs = RewardWidget.Templates(BossRewardSize),
        }).Sized(Width, Auto);
    }

    static SceneObject Rewards(string heading, int count, float size, out SceneObject[] places)
    {
        places = [.. Enumerable.Range(0, count).Select(_ => Box("Place").Sized(size, size))];
        return Plate(Night.Faded(0.6f), null,
            Column(Gap.Tiny, Label(Term(heading), TextSize.Small, Gold), Row(size / 6, [.. places]))
                .Padded(0, Gap.Medium, 0, Gap.Small));
    }
}
