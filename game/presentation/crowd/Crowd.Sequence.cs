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

    ExcitementLevel _nextExcitement = ExcitementLevel.None, _stackedExcitement = ExcitementLevel.None;
    ChangeType _sequenceChangeType = ChangeType.Timer;
    float _sequenceChangeTimer, _sequenceChangeElapsed, _stackedExcitementChangeTimer, _animTimer, _blendTimer;

    /// <summary>Asks for a level. Behind a pending change only the last request waits.</summary>
    public void SetSequence(ExcitementLevel level, bool force, float transitionTime)
    {
        if (force)
        {
            Excitement = level;
            CrowdMaterial?.With("_StateFrom", (int)level).With("_Timer", 0);
            _nextExcitement = ExcitementLevel.None;
            ResetChangeType();
        }
        else if (_nextExcitement != ExcitementLevel.None)
        {
            _stackedExcitement = level;
            _stackedExcitementChangeTimer = transitionTime;
        }
        else if (level != Excitement)
        {
            _nextExcitement = level;
            CrowdMaterial?.Set("_StateTo", (int)level);
            _sequenceChangeType = transitionTime > 0 ? ChangeType.Timer : ChangeType.Excitement;
            _sequenceChangeTimer = transitionTime;
        }
    }

    public void ResetChangeType()
    {
        _sequenceChangeType = ChangeType.None;
        _sequenceChangeTimer = 0;
        _sequenceChangeElapsed = 0;
    }

    /// <summary>Called in every frame, it wanders through the levels: for looking at a sheet.</summary>
    public void TestUpdate()
    {
        _blendTimer += Time.Delta;
        if (_blendTimer <= kWaitTime) return;
        SetSequence(AnotherLevel(), force: false, kBlendTime);
        _blendTimer = 0;
    }

    ExcitementLevel AnotherLevel() => (ExcitementLevel)(((int)Excitement + Rng.Cosmetic.Range(1, Levels)) % Levels);

    void TurnFlipbook()
    {
        _animTimer = (_animTimer + Time.Delta) % (kRows / AnimationFPS);
        int row = (int)(_animTimer * AnimationFPS) % kRows;
        CrowdMaterial?.MainTextureOffset = new(0, row * kRowHeight);
    }

    void AdvancePendingChange()
    {
        if (_sequenceChangeType != ChangeType.Timer) return;
        _sequenceChangeElapsed += Time.Delta;
        if (_sequenceChangeElapsed >= _sequenceChangeTimer) CompleteChange();
        CrowdMaterial?.Set("_Timer", _sequenceChangeTimer > 0 ? _sequenceChangeElapsed / _sequenceChangeTimer : 0);
    }

    void CompleteChange()
    {
        SetSequence(_nextExcitement, force: true, 0);
        if (_stackedExcitement == ExcitementLevel.None) return;
        SetSequence(_stackedExcitement, force: false, _stackedExcitementChangeTimer);
        _stackedExcitement = ExcitementLevel.None;
    }
}
