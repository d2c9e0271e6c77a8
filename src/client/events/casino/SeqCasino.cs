/*
 * Runs one casino game from loading its scene to leaving for the next. The starter fills the
 * static properties, which outlive the change of scene, and OnStart adds the game's scene to this
 * one. OnFrame then steps through _seq: it finds the game's manager and hands it the values, ends
 * the transition once the game is loaded, and leaves once it is finished.
 */
namespace Veylorn;

/// <summary>The scene around each game of the casino. Whoever starts a game fills the hand-over first.</summary>
public sealed class SeqCasino : Component
{
    public enum CasinoSeq { kSceneLoadWait, kCasinoResourceLoadWait, kCasinoEndWait }

    public static string NextSceneName { private get; set; } = "";
    public static string CasinoScene { private get; set; } = "Roulette";
    public static CasinoType CasinoType { private get; set; }
    public static RouletteType RouletteType { private get; set; }
    public static QuestDigest? CurrentQuest { private get; set; }
    public static int HitRewardIdx { private get; set; }
    public static int ValueUpRate { private get; set; }
    public static int[]? RoulettePayOut { private get; set; }
    public static int[]? ValueUpList { private get; set; }
    public static int[]? TableRate { private get; set; }
    public static int[]? LimitedNum { private get; set; }

    SceneLoad _load;
    CasinoManager? _game;
    CasinoSeq _seq;

    /// <summary>From a map into a game, and back afterwards.</summary>
    public static void Enter(string scene, CasinoType type)
    {
        (NextSceneName, CasinoScene, CasinoType) = ("Map", scene, type);
        SequenceManager.ChangeSequence("CasinoRoot", TransitionType.FadeWait);
    }

    protected override void OnStart() => _load = Scenes.Load(CasinoScene, add: true);
    /// <summary>
    /// With the names emptied, NextScene falls back to "Map" unless a new one is set.
    /// </summary>
    protected override void OnDestroy() => (NextSceneName, CasinoScene) = ("", "");

    protected override void OnFrame()
    {
        switch (_seq)
        {
            case CasinoSeq.kSceneLoadWait when _load.IsOver:
                _game = World.Find("CasinoManager")?.Get<CasinoManager>();
                _game?.Init(CurrentQuest, CasinoType, RouletteType, HitRewardIdx, RoulettePayOut, ValueUpRate, ValueUpList, TableRate, LimitedNum);
                _seq = CasinoSeq.kCasinoResourceLoadWait;
                break;
            // Comparing with false lets a scene without a manager pass: null counts as loaded here
            // and as finished below, so the player gets back out.
            case CasinoSeq.kCasinoResourceLoadWait when _game?.isLoadDone() != false:
                SequenceManager.FinishTransition();
                _seq = CasinoSeq.kCasinoEndWait;
                break;
            // The fade-in has to be over before another change of scene is asked for.
            case CasinoSeq.kCasinoEndWait when _game?.isCasinoFinish() != false && SequenceManager.IsTransitionStateNone():
                // If the change is refused, this component stays enabled and asks again next
                // frame.
                NextScene();
                break;
        }
    }

    // A battle that moved the tutorial on names no scene.
    void NextScene() => Enabled = !SequenceManager.ChangeSequence(NextSceneName.Length > 0 ? NextSceneName : "Map");
}
