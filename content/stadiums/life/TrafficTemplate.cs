namespace Blueline.Content;

/// <summary>The cars that pass the street rink, from art/stadiums/traffic.py.</summary>
static class TrafficTemplate
{
    const string Clip = "Traffic";
    const float Seconds = 48;

    /// <summary>When the police set out along the north road; they pass the goal four seconds later.</summary>
    const float ChaseStart = 24.7f;

    public static SceneObject Build(StadiumLook look)
    {
        var graph = new StateGraph { ClipFile = look.File("traffic") };
        graph.Base.State(Clip).Plays(Clip).Lasts(Seconds).Loops()
            .Calls(ChaseStart / Seconds, nameof(MovingCars.OnPoliceChaseStart));
        var cars = look.Load<Model>("traffic").Instantiate(new StadiumMaterials(look).Named);
        return cars.With(new Animator { Graph = graph }, new MovingCars());
    }

    public static void AddSiren(MovingCars cars)
    {
        var siren = new AudioSource { Clip = Sounds.One("siren"), Group = AudioGroup.Ambience };
        cars.PoliceSiren3 = new TollmarkAudioSourceFadeAndPan
        {
            Duration = siren.Clip.Length,
            FadeShape = Curve.Smooth((0, 0.6f), (0.5f, 1), (1, 0.6f)),
            PanShape = Curve.Smooth((0, -0.8f), (1, 0.8f)),
        };
        cars.Owner.Add(New("Siren", siren, cars.PoliceSiren3));
    }
}
