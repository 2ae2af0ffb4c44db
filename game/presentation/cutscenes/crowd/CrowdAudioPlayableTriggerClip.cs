namespace ZazovaZido;

/// <summary>The stretch for which a cry is heard; its eases fade it in and out.</summary>
public sealed class CrowdAudioPlayableTriggerClip : TemplateClip<CrowdAudioPlayableTriggerBehaviour>
{
    public override ClipCapabilities Capabilities => ClipCapabilities.Blending;
}
