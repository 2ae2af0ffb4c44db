namespace ZazovaZido;

// The level that the crowd's shader shows, its change to the next, and the clock of its flipbook.
public sealed partial class Crowd
{
    /// <summary>What completes a pending change of level.</summary>
    public enum ChangeType { None = -1, Timer, Excitement }

    /// <summary>The sheet of spectators.</summary>
    public const int kRows = 32, kColumns = 8;
    public const float kRowHeight = 1f / kRows, kColumnWidth = 1f / kColumns;

    const int Levels = 4;
    const float kWaitTime = 3, kBlendTime = 1;

    /// <summary>Rows of the sheet a second.</summary>
    public float AnimationFPS = 30;

    /// <summary>The level that is shown, or is being left.</summary>
    public ExcitementLevel Excitement;

    ExcitementLevel nextExcitement = ExcitementLevel.None, stackedExcitement = ExcitementLevel.None;
    ChangeType sequenceChangeType = ChangeType.Timer;
    float sequenceChangeTimer, sequenceChangeElapsed, stackedExcitementChangeTimer, animTimer, blendTimer;

    /// <summary>Asks for a level. Behind a pending change only the last request waits.</summary>
    public void SetSequence(ExcitementLevel level, bool force, float transitionTime)
    {
        if (force)
        {
            Excitement = level;
            CrowdMaterial?.With("_StateFrom", (int)level).With("_Timer", 0);
            nextExcitement = ExcitementLevel.None;
            ResetChangeType();
        }
        else if (nextExcitement != ExcitementLevel.None)
        {
            stackedExcitement = level;
            stackedExcitementChangeTimer = transitionTime;
        }
        else if (level != Excitement)
        {
            nextExcitement = level;
            CrowdMaterial?.Set("_StateTo", (int)level);
            sequenceChangeType = transitionTime > 0 ? ChangeType.Timer : ChangeType.Excitement;
            sequenceChangeTimer = transitionTime;
        }
    }

    public void ResetChangeType()
    {
        sequenceChangeType = ChangeType.None;
        sequenceChangeTimer = 0;
        sequenceChangeElapsed = 0;
    }

    /// <summary>Called in every frame, it wanders through the levels: for looking at a sheet.</summary>
    public void TestUpdate()
    {
        blendTimer += Time.Delta;
        if (blendTimer <= kWaitTime) return;
        SetSequence(AnotherLevel(), force: false, kBlendTime);
        blendTimer = 0;
    }

    ExcitementLevel AnotherLevel() => (ExcitementLevel)(((int)Excitement + Rng.Cosmetic.Range(1, Levels)) % Levels);

    void TurnFlipbook()
    {
        animTimer = (animTimer + Time.Delta) % (kRows / AnimationFPS);
        int row = (int)(animTimer * AnimationFPS) % kRows;
        CrowdMaterial?.MainTextureOffset = new(0, row * kRowHeight);
    }

    void AdvancePendingChange()
    {
        if (sequenceChangeType != ChangeType.Timer) return;
        sequenceChangeElapsed += Time.Delta;
        if (sequenceChangeElapsed >= sequenceChangeTimer) CompleteChange();
        CrowdMaterial?.Set("_Timer", sequenceChangeTimer > 0 ? sequenceChangeElapsed / sequenceChangeTimer : 0);
    }

    void CompleteChange()
    {
        SetSequence(nextExcitement, force: true, 0);
        if (stackedExcitement == ExcitementLevel.None) return;
        SetSequence(stackedExcitement, force: false, stackedExcitementChangeTimer);
        stackedExcitement = ExcitementLevel.None;
    }
}
