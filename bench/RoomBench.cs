using BenchmarkDotNet.Attributes;
using Raylib_cs;
using Veylorn.Desktop;
using static Veylorn.HeadquartersManager;

namespace Veylorn.Bench;

/// <summary>A drawn frame of the home room, crammed with furniture, with five residents and their shadows. Needs a screen.</summary>
[MemoryDiagnoser, InProcess, WarmupCount(3), IterationCount(30)]
public class RoomBench
{
    const int Pieces = 40;

    static readonly string[] WayIn =
        ["as veteran", "scene Map", "tap 選單", "tap 時空移動", "scene V4Map", "tap Headquarters", "scene Headquarters", "read", "see 義勇軍總部的玩法", "back", "tap RoomMenu", "tap 室內裝飾", "see 商店"];

    /// <summary>The veteran owns one piece too few.</summary>
    static readonly string[] BuyChair = ["tap 商店", "tap 白漆", "wait 1", "tap 購買", "tap 購入", "tap OK", "gone Panel_Common", "back", "wait 1"];

    static readonly string[] LayMirror = ["tap 持有一覽", "tap 地板樣式", "tap 鏡面大理石", "wait 1", "tap 設置", "see interior_5003_01"];

    readonly string _data = Directory.CreateTempSubdirectory("veylorn").FullName;
    ScriptedGame _game;

    /// <summary>A mirror has the room drawn twice.</summary>
    [Params("wood", "mirror")]
    public string Floor { get; set; }

    [GlobalSetup]
    public void Furnish()
    {
        // With a folder for pictures the script draws none of the frames on its way.
        _game = new(new(["--data", _data, "--size", "1136x640"]), new Dictionary<string, string> { ["as"] = "veteran" }, shots: _data);
        Raylib.ClearWindowState(ConfigFlags.VSyncHint);
        Array.ForEach([.. WayIn, .. BuyChair], _game.Road.Play);
        if (Floor == "mirror")
            Array.ForEach(LayMirror, _game.Road.Play);
        var editor = InteriorEditManager.Instance!;
        foreach (var entry in InteriorEntry.Owned().Where(IsPlainPiece).Where(IsInStorage).TakeWhile(static _ => PiecesInRoom < Pieces))
        {
            editor.InteriorFirstSetting(entry.Info.group_id, entry.Info.variation_id);
            _game.Stage.WaitUntil(() => !editor.IsInteriorLoading).Run(10).TryTap("決定");
            _game.Stage.Run(10);
        }
        _game.Stage.Tap("BackToRoom").WaitUntil(static () => HeadquartersManager.Instance!.GetNowModeHeadquarters() == ModeHeadquarters.Normal);
        Console.WriteLine($"// {PiecesInRoom} pieces");
    }

    static int PiecesInRoom => InteriorManager.Instance!.InteriorList.Count(static piece => piece.IsFloorInteriorType || piece.IsWallInteriorType);

    /// <summary>The server would refuse a room with more of a piece than the player owns.</summary>
    static bool IsInStorage(InteriorEntry entry) => InteriorManager.Instance!.GetInteriorSetNum(entry.Group.type, entry.Info.group_id, entry.Info.variation_id)
        < DataManager.headquarters.userInterior.GetHeadquarterInteriorInfo(entry.Info.id)!.val;

    /// <summary>Goods would ask for a character first.</summary>
    static bool IsPlainPiece(InteriorEntry entry) => entry.Group.type <= InteriorDefine.SetType.WallThickSet && entry.Info.group_id % 1000 < 990;

    [Benchmark]
    public void Frame() => _game.RunFrame(isShown: true);

    [GlobalCleanup]
    public void Close()
    {
        _game.Dispose();
        Directory.Delete(_data, recursive: true);
    }
}
