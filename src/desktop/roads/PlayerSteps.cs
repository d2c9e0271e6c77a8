using Veylorn.Engine;
using Veylorn.Server;

namespace Veylorn.Desktop;

/// <summary>The steps of a road that know this game. They look at what they need, but act only with a finger.</summary>
sealed partial class PlayerSteps(Stage stage, GameServer server)
{
    static readonly string[] Acknowledgements = ["Select_0", "TitleSkip", "DramaNext", "OK", "關閉", "Panel_GetItem", "_balloonBlock"];

    /// <summary>What ends whatever came by itself, for somebody who reads nothing.</summary>
    static readonly string[] Refusals =
        ["跳過", .. Acknowledgements, "Panel_Web > _closeButton", "CloseHowToPlay", "以後再說", "稍候再看", "現在不進行", "不用", "下一頁"];

    const string TouchPrompt = "請點擊畫面";

    public void AddTo(Road road)
    {
        road.Steps["start"] = road.Steps["as"] = _ => Start();
        road.Steps["restart"] = then => road.Play(then == "" ? "start" : then);
        road.Steps["faults"] = _ => server.Faults.Chance = new(1);
        road.Steps["damage"] = Damage;
        road.Steps["title"] = _ => ToTitle();
        road.Steps["notices"] = rest => Notices(Road.Split(rest).Item2);
        road.Steps["read"] = _ => Read();
        road.Steps["go"] = Go;
        road.Steps["clicks"] = Clicks;
        road.Steps["depart"] = _ => stage.WaitUntil(TryDepart, what: "the party's departure");
        road.Steps["enter"] = Enter;
        road.Steps["win"] = _ => SkipBattle(BattleResult.WIN);
        road.Steps["lose"] = _ => SkipBattle(BattleResult.LOSE);
        road.Steps["battle"] = _ => Battle();
        road.Steps["fight"] = rest => Fight(Road.Split(rest).Item2);
        road.Steps["results"] = _ => PassResults();
        road.Steps["refuse"] = Refuse;
        road.Steps["within"] = Within;
        road.Steps["idle"] = _ => Idle();
        road.Steps["cut"] = path => server.Faults.Add(path, new() { Cut = true });
    }

    void ToTitle() => stage.WaitUntil(() => !stage.TryTap("Logos") && !stage.TryTap("Guide") && stage.Sees("_nullTouchScreen"), what: "the title");

    /// <summary>Through logos, title and terms into the game.</summary>
    public void Start()
    {
        if (server.Faults.Damage is not null)
        {
            StartInSpiteOfDamage();
            return;
        }
        ToTitle();
        stage.Tap("_nullTouchScreen");
        stage.WaitUntil(() =>
        {
            stage.TryTap("同意");
            return Scenes.Current != "TitleTop";
        }, what: "the login");
    }

    /// <summary>Some windows ask for another try, others lead back to the title.</summary>
    void StartInSpiteOfDamage()
    {
        const float LongestStart = 600;
        string[] ways = ["重試", "OK", "Logos", "Guide", "同意", "_nullTouchScreen"];
        stage.WaitUntil(() =>
        {
            if (Scenes.Current is not ("" or "Boot" or "TitleTop") && SequenceManager.IsTransitionStateNone())
                return true;
            foreach (var way in ways)
                if (stage.TryTap(way))
                    break;
            return false;
        }, LongestStart, "the login");
    }

    /// <summary>From now on answers are damaged, or with 0 sound again. The tables come anew, as after each change at the server.</summary>
    void Damage(string seed)
    {
        server.Faults.Damage = seed == "0" ? null : new(int.Parse(seed));
        ServerProvider.ForgetTables();
    }

    /// <summary>Through a story and those that follow it at once, taking the first of each choice.</summary>
    void Read()
    {
        bool Shows() => stage.Sees("DramaNext") || stage.Sees("Select_0") || stage.Sees("TitleSkip") || !SequenceManager.IsTransitionStateNone();
        stage.WaitUntil(Shows, what: "a story");
        var lastSeen = Time.RealNow;
        stage.WaitUntil(() =>
        {
            if (stage.TryTap("Select_0") || stage.TryTap("TitleSkip") || stage.TryTap("DramaNext") || Shows())
                lastSeen = Time.RealNow;
            return Time.RealNow > lastSeen + 1;
        }, seconds: 600, what: "the story's end");
    }

    /// <summary>Taps something as soon as it is free.</summary>
    /// <param name="rest">"A by B" also taps B on the way, such as the button that leaves a town.</param>
    void Go(string rest)
    {
        var parts = rest.Split(" by ");
        ClearWay(parts[0], [.. Acknowledgements, .. parts[1..]], secondsEach: 0.3f);
        stage.Tap(parts[0]);
    }

    /// <summary>Counts the clicks of a player who wants to get somewhere, and reads only what must be closed.</summary>
    /// <param name="rest">"5 X": so many at most lie before X.</param>
    void Clicks(string rest)
    {
        var (most, goal) = Road.Split(rest);
        var clicks = ClearWay(goal, Refusals, secondsEach: 2.5f);
        if (clicks.Count > Road.Number(most))
            throw new StageException($"{clicks.Count} clicks lay before it: {string.Join(", ", clicks)}");
    }

    /// <summary>Until something is free, acknowledges whatever lies before it: rewards, stories, messages.</summary>
    /// <returns>What was tapped, and for which notice.</returns>
    List<string> ClearWay(string goal, string[] ways, float secondsEach)
    {
        const float LongestWay = 180, SecondsFree = 1.5f;
        var (hindered, lastTap) = (Time.RealNow, Time.RealNow);
        var taps = new List<string>();
        stage.WaitUntil(() =>
        {
            if (Stage.Reaches(goal) && SequenceManager.IsTransitionStateNone())
                return Time.RealNow > Math.Max(hindered, _lastNotice) + SecondsFree;
            hindered = Time.RealNow;
            if (Time.RealNow < lastTap + secondsEach)
                return false;
            lastTap = Time.RealNow;
            var notice = World.FindAll<PanelNotify>().Find(static queue => queue.IsRunning)?.notifyMode;
            if (Acknowledge(ways) is { } tapped)
                taps.Add(notice is null ? tapped : $"{tapped} ({notice})");
            return false;
        }, LongestWay, $"a free way to \"{goal}\"");
        return taps;
    }

    string? Acknowledge(string[] ways)
    {
        if (ways.FirstOrDefault(stage.TryTap) is { } tapped)
            return tapped;
        if (!stage.Sees(TouchPrompt) && !Scenes.Current.EndsWith("Reward"))
            return null;
        stage.TapAt(new(Screen.Size.X / 2, 120));
        return TouchPrompt;
    }

    /// <summary>Takes the first helper; true when the party check, or a quest's own party, has been confirmed.</summary>
    bool TryDepart() => !stage.TryTap("HelperList > _selectButton #1") && (stage.TryTap("Panel_PartyCheck > _startButton") || stage.TryTap("Panel_SPPartyWindow > OK"));

    /// <summary>The cover, if there is one, has begun to lift from something.</summary>
    void Within(string rest)
    {
        var ((seconds, what), began) = (Road.Split(rest), Time.RealNow);
        stage.WaitUntil(() => stage.Sees(what) && SequenceManager.GetTransitionState() >= (int)LoadingTransition.TransitionState.FadeOut, what: what);
        if (Time.RealNow - began is var took && took > Road.Number(seconds) + 0.001)
            throw new StageException($"It took {took:0.00} s.");
    }

    /// <summary>A clock writes its label once a second; all other frames must allocate nothing.</summary>
    void Idle()
    {
        const int Seconds = 3, FramesToSettle = 60;
        for (var i = 0; i < FramesToSettle; i++)
            stage.Run();
        var (busy, bytes) = (0, 0L);
        for (var i = 0; i < Seconds * Time.FramesPerSecond; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            World.RunFrame();
            if (GC.GetAllocatedBytesForCurrentThread() - before is > 0 and var taken)
                (busy, bytes) = (busy + 1, bytes + taken);
        }
        if (busy > 2 * Seconds)
            throw new StageException($"{busy} frames allocated {bytes} bytes.");
    }

    void Refuse(string rest)
    {
        var (path, code) = Road.Split(rest);
        server.Faults.Add(path, new() { Result = (int)Road.Number(code) });
    }
}
