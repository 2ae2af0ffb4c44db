namespace Blueline.Tools;

// He stops to read each of the coach's cards, and then does as it says.
sealed partial class KeyPlayer
{
    const int ReadingFrames = 360, FullChargeFrames = 130, ChaseFrames = 240;

    string? lastLesson, lastCard;
    int readUntil;

    void Read(string? lesson)
    {
        lastLesson = lesson;
        lastCard = lesson ?? lastCard;
        bool asksSomethingNew = lesson is LessonPrompts.Faceoff or BossMatch.TutorialEvent or LessonPrompts.Movement
            or LessonPrompts.Passing or LessonPrompts.MoveUp or LessonPrompts.Shooting or LessonPrompts.ChargeShot
            or LessonPrompts.Special
            || lesson == LessonPrompts.PokeCheck.Ask || lesson == LessonPrompts.BodyCheck.Ask;
        if (!asksSomethingNew) return;
        LetGo();
        readUntil = frame + ReadingFrames;
    }

    /// <summary>False where he plays on by his own plan.</summary>
    bool FollowLesson(Sight seen)
    {
        string? lesson = seen.Lesson;
        if (lesson is null) return WaitForNextCard(seen);
        if (lesson is LessonPrompts.Movement) Steer(Vector2.UnitX);
        else if (lesson is LessonPrompts.MoveUp) Steer(Goal - seen.Me);
        else if (lesson is LessonPrompts.Passing) Press(Key.J, TapFrames, rest: 40);
        else if (lesson is LessonPrompts.Shooting) Press(Key.K, TapFrames, rest: 30);
        else if (lesson is LessonPrompts.ChargeShot or LessonPrompts.ChargeShotHold && seen.Scene == Scene.Carrying)
            Press(Key.K, FullChargeFrames, rest: 30);
        else if (lesson is BossMatch.TutorialEvent) Press(Key.Space, TapFrames, rest: 30);
        else if (lesson is LessonPrompts.Special) Press(Key.I, TapFrames, rest: 60);
        else if (lesson == LessonPrompts.PokeCheck.Ask || lesson == LessonPrompts.PokeCheck.Hold) Press(Key.L, ChaseFrames, 10);
        else if (lesson == LessonPrompts.BodyCheck.Ask || lesson == LessonPrompts.BodyCheck.Hold) Press(Key.K, ChaseFrames, 10);
        else return lesson is LessonPrompts.SpecialCharging or LessonPrompts.MatchComplete;
        return true;
    }

    /// <summary>Between two lessons he touches nothing but the key that skips.</summary>
    bool WaitForNextCard(Sight seen)
    {
        if (lastCard is null or BossMatch.TutorialEvent or LessonPrompts.Faceoff or LessonPrompts.Shooting
            or LessonPrompts.ShootAgain) return false;
        if (lastCard is LessonPrompts.Special or LessonPrompts.SpecialInPlay && seen.Scene == Scene.Carrying) return false;
        LetGo();
        return seen.Scene != Scene.Skippable;
    }
}
