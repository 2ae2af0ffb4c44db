namespace Blueline.Engine;

/// <summary>
/// Mixes the tweens that an animator's layers play, and writes the properties. What a state doesn't animate goes back to the
/// value that it was built with. Only changes are written, so that a clip which has ended leaves its boxes to others.
/// </summary>
sealed class TweenMixer(StateGraph graph, LayerPlayer[] layers)
{
    sealed class Property(Channel channel)
    {
        public readonly Channel Channel = channel;
        public Vector4? Rest, Written;
    }

    readonly Property[] properties =
    [
        .. graph.States.SelectMany(state => state.Tweens).Select(tween => tween.Channel)
            .DistinctBy(channel => (channel.Target, channel.Name)).Select(channel => new Property(channel)),
    ];

    /// <summary>The next pose is written whole.</summary>
    public void Forget()
    {
        foreach (var property in properties) property.Written = null;
    }

    public void Pose()
    {
        foreach (var property in properties)
        {
            property.Rest ??= property.Channel.Read();
            var value = property.Rest.Value;
            foreach (var layer in layers) value = Vector4.Lerp(value, Played(layer, property.Channel, value), layer.Weight);
            if (value == property.Written) continue;
            property.Written = value;
            property.Channel.Write(value);
        }
    }

    static Vector4 Played(LayerPlayer layer, Channel channel, Vector4 otherwise)
    {
        var current = Played(layer.Current, channel) ?? otherwise;
        return layer.Blending ? Vector4.Lerp(current, Played(layer.Next, channel) ?? otherwise, layer.NextWeight) : current;
    }

    static Vector4? Played(in Playback playback, Channel channel)
    {
        foreach (var tween in playback.State.Tweens)
            if (tween.Channel.Target == channel.Target && tween.Channel.Name == channel.Name)
                return tween.ValueAt(playback.Phase * playback.State.TweenSeconds);
        return null;
    }
}
