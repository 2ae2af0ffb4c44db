namespace ZazovaZido;

/// <summary>A row of shots for the cut-scene's camera.</summary>
public sealed class CameraPlayableTrack(string name, params IEnumerable<CameraPlayableClip> clips)
    : TimelineTrack(name, typeof(PlayableGameCamera), clips)
{
    public override TrackMixer CreateTrackMixer() => new CameraPlayableMixerBehaviour();
}

/// <summary>Hands the first running shot to the camera, whole: shots are cut, never blended.</summary>
public sealed class CameraPlayableMixerBehaviour : TrackMixer
{
    public override void ProcessFrame(ReadOnlySpan<MixerInput> inputs, object? bound)
    {
        if (bound is not PlayableGameCamera camera) return;
        foreach (var input in inputs)
        {
            if (input.Weight == 0) continue;
            var shot = (CameraPlayableBehaviour)input.Behaviour;
            camera.Position = shot.Position;
            camera.Rotation = shot.Rotation;
            camera.FOV = shot.FOV;
            camera.DOF = shot.DOF;
            return;
        }
    }
}
