namespace Veylorn.Art;

/// <summary>Which score a piece of music has. Names that end in "_INTRO" play what comes before the loop.</summary>
static class Music
{
    const string IntroEnd = "_INTRO", LoopEnd = "_LOOP";

    /// <summary>How strong every piece is on the whole: half as loud as a blow, so that voices and effects stand before it.</summary>
    const float Loudness = 0.048f;

    static readonly (NamePattern Pattern, string[] Scores)[] Rows =
    [
        Row("BGM_TITLE*", "title"),
        Row("BGM_MENU_QX3*", "stroll"),
        Row("BGM_MENU_QX4*", "dream"),
        Row("BGM_MENU*", "menu"),
        Row("BGM_FIELD_01*", "journey"),
        Row("BGM_FIELD_02*", "breeze"),
        Row("BGM_FIELD_QX3*", "land"),
        Row("BGM_FIELD_QX4*", "wander"),
        Row("BGM_FIELD_ARENA*", "race"),
        Row("BGM_*DUEL*", "duel"),
        Row("BGM_BATTLE_03*", "hunt"),
        Row("BGM_BATTLE_04*", "express"),
        Row("BGM_BATTLE_UZU*", "maelstrom"),
        Row("BGM_FIELD_SYUTSUGEKI*", "march"),
        Row("BGM_*SYUTSUGEKI*", "sortie"),
        Row("BGM_*TOUBATU*", "hunt"),
        Row("BGM_*UZU*", "whirl"),
        Row("BGM_*VEYLORN_EX*", "eclipse"),
        Row("BGM_*VEYLORN*", "tower"),
        Row("BGM_*RAID*", "siege"),
        Row("BGM_BOSS_02*", "raid"),
        Row("BGM_BOSS_03*", "doom"),
        Row("BGM_BOSS_01*", "boss"),
        Row("BGM_*BOSS*", "boss", "raid", "doom"),
        Row("BGM_BATTLE_01*", "battle"),
        Row("BGM_*BATTLE*", "battle", "race", "sortie"),
        Row("BGM_*RACE*", "race"),
        Row("BGM_*SPEED*", "race"),
        Row("BGM_*CASINO*", "casino"),
        Row("BGM_*ROULETTE*", "roulette"),
        Row("BGM_*SHOP*", "shop"),
        Row("BGM_*HONBU*", "home"),
        Row("BGM_*HOME*", "home"),
        Row("BGM_*PROLOGUE*", "prologue"),
        Row("BGM_*WIN*", "victory"),
        Row("BGM_*SAD*", "sad"),
        Row("BGM_*KANASHI*", "sad"),
        Row("BGM_*TENSION*", "danger"),
        Row("BGM_*DANGER*", "danger"),
        Row("BGM_*KINPAKU*", "danger"),
        Row("BGM_*CALM*", "calm"),
        Row("BGM_*NICHIJO*", "calm"),
        Row("BGM_*TOWN*", "stroll", "festival", "home"),
        Row("BGM_*FIELD*", "land", "wander", "breeze", "journey"),
        Row("BGM_*FES*", "festival"),
        Row("BGM_*EVENT*", "festival", "breeze", "stroll"),
        Row("BGM_*", "calm", "stroll", "wander", "breeze"),
    ];

    static (NamePattern, string[]) Row(string form, params string[] scores) => (new(form), scores);

    /// <summary>A finished file; null when the name is no music's, or its piece begins without an intro.</summary>
    public static byte[]? Play(string name)
    {
        var isIntro = name.EndsWith(IntroEnd, StringComparison.OrdinalIgnoreCase);
        // Intro and loop must meet in one piece.
        var cue = isIntro ? name[..^IntroEnd.Length] : name.EndsWith(LoopEnd, StringComparison.OrdinalIgnoreCase) ? name[..^LoopEnd.Length] : name;
        if (Array.Find(Rows, row => row.Pattern.Match(cue) is not null).Scores is not { } scores)
            return null;
        var score = Score.Open(scores[(Chance.Seed(cue) & 0xFFFF) % scores.Length]);
        if (isIntro && score.Intro.Count == 0)
            return null;
        var band = new Band(score);
        var loop = band.Play(score.Loop, isRound: true);
        var gain = Loudness / Master.Loudness(loop);
        return Master.ToFile(isIntro ? Lead(band.Play(score.Intro, isRound: false), loop) : loop, gain);
    }

    /// <summary>The intro is as loud as the loop. Its last moments pass into the loop's, so that the loop may begin as after its own end.</summary>
    static Tape Lead(Tape played, Tape loop)
    {
        const int length = Curve.Rate / 8;
        var intro = new Tape(played.Frames);
        intro.Add(played, 0, Master.Loudness(loop) / Master.Loudness(played));
        for (var i = 1; i <= length; i++)
        {
            var share = 1 - (float)(i - 1) / length;
            intro.Left[^i] += (loop.Left[^i] - intro.Left[^i]) * share;
            intro.Right[^i] += (loop.Right[^i] - intro.Right[^i]) * share;
        }
        return intro;
    }
}
