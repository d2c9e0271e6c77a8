using Veylorn.Desktop;

namespace Veylorn.Tests;

/// <summary>A real battle of the sample world without a window. Parties and waves are made with <see cref="SampleBattle"/>.</summary>
public abstract class BattleTest : ServerTest
{
    readonly (Func<string, Texture?>, Func<string, SpriteAtlas?>, Func<string, ModelFile?>, Func<string, AudioClip?>) _artwork =
        (Artwork.Pictures, Artwork.Atlases, Artwork.Models, Artwork.Sounds);

    protected BattleTest() : base("Map", "Reward")
    {
        SampleBattle.InstallPlainArt();
        Answers["/quest/result"] = """{"res":0,"body":[],"earns":{"exp":10,"gold":10,"treasure":[]}}""";
        LocalSettings.Set("ForceJumpV4", 1);
        SampleBattle.LoadTables();
        BattleManager.Seed = 1;
    }

    protected static BattleManager Battle => BattleManager.Get()!;
    protected static List<CharaBehavior> Party => Battle.GetAllCharaList(eCharaType.PLAYER);
    protected static List<CharaBehavior> Enemies => Battle.GetAllCharaList(eCharaType.ENEMY);

    /// <summary>Returns as the party enters.</summary>
    protected void Start(int[] party, params EnesetList[] waves) => Open(SampleBattle.Enter(party, waves));

    /// <summary>For an entry that was changed after <see cref="SampleBattle.Enter"/>.</summary>
    protected void Open(string scene)
    {
        // Files are read beside the game; the fight itself needs no real time.
        Stage.Pace = TimeSpan.FromMilliseconds(1);
        Stage.Load(scene, Patience);
        Stage.WaitUntil(static () => Battle.battleSeq == eBattleSeq.Battle, 10 * Patience);
        Stage.Pace = default;
    }

    protected static bool Sounds(string cue) => SoundManager.GetSePlayer().GetSESource(cue) is not null;

    /// <summary>Lets so many of the battle's seconds pass, or fewer if it is decided before.</summary>
    protected void Play(float seconds)
    {
        var end = Battle.GetBattleTime() + seconds;
        Stage.WaitUntil(() => Battle.GetBattleTime() >= end || Battle.battleSeq != eBattleSeq.Battle, seconds + Patience);
    }

    /// <summary>Plays until the battle is decided; from then on the server has time to answer.</summary>
    protected eBattleResult PlayOut(float seconds = 300)
    {
        Stage.Pace = default;
        Stage.WaitUntil(static () => Battle.battleSeq != eBattleSeq.Battle, seconds);
        Stage.Pace = TimeSpan.FromMilliseconds(1);
        return Battle._kBattleResult;
    }

    public override void Dispose()
    {
        (Artwork.Pictures, Artwork.Atlases, Artwork.Models, Artwork.Sounds) = _artwork;
        BattleManager.Seed = null;
        base.Dispose();
    }
}
