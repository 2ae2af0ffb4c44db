namespace Blueline.Content;

/// <summary>The effects by name. Where there are two, the one ending in "High" is for graphics cards.</summary>
static class Effects
{
    public static void Register()
    {
        Add("IceSpray", Wakes.IceSpray);
        Add("CheckSuccess", () => Hits.CheckSuccess(rich: false));
        Add("CheckSuccessHigh", () => Hits.CheckSuccess(rich: true));
        Add("Haymaker", () => Hits.Haymaker(rich: false));
        Add("HaymakerHigh", () => Hits.Haymaker(rich: true));
        Add("CheckBounce", Hits.CheckBounce);
        Add("Boards", Hits.Boards);
        Add("Post", Hits.Post);
        Add("Save", Hits.Save);
        Add("Body", Hits.Body);
        Add("SlapShot", Hits.SlapShot);
        Add("Goal", () => Celebrations.Goal(rich: false));
        Add("GoalHigh", () => Celebrations.Goal(rich: true));
        Assets.AddTemplate("CelebrateParticles", Celebrations.Victory);
    }

    public static Template Named(string name) => Assets.Require<Template>("Effects/" + name);

    public static QualityFieldGameObject ByQuality(string name) => new() { Low = Named(name), High = Named(name + "High") };

    /// <summary>Boards take a change of speed of 9 m/s to show a hit, a post 4.</summary>
    public static PuckImpacts PuckImpacts(float puckMass) => new()
    {
        SoftestOnBoards = 9 * puckMass, SoftestOnPost = 4 * puckMass,
        Boards = Named("Boards"), Post = Named("Post"), Save = Named("Save"), Body = Named("Body"), SlapShot = Named("SlapShot"),
    };

    static void Add(string name, Func<SceneObject> build) => Assets.AddTemplate("Effects/" + name, build);
}
