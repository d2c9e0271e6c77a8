/*
 * Builds the furnished room against a real local server and checks placing, editing, saving and
 * loading. The constructor logs a prepared player in, loads the tables and the interior and
 * creates the managers; Build then makes the room from a given or the stored layout and can be
 * called repeatedly. Tests edit through _editor, which works on the pieces in _room, and read back
 * either those pieces or the JSON that the room writes. Ask and _stage.WaitUntil run frames until
 * asynchronous work is over.
 */
using Veylorn.Server;
using static Veylorn.InteriorUserData;
using static Veylorn.InteriorUserData.InteriorPlace;
using static Veylorn.InteriorUserData.InteriorRotation;

namespace Veylorn.Tests;

/// <summary>The veteran's main room with the sample world's furniture, without the scene around it.</summary>
public sealed class FurnishedRoomTests : IDisposable
{
    const int Chair = 1001, Table = 1002, Sofa = 1005, Bed = 1006, Lamp = 1008, Crate = 1021, Shield = 2005, Bookshelf = 2501, Cabinet = 2503, Vase = 3001;

    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;
    /// <summary>
    /// The documents path is static, so it is kept here for Dispose to restore.
    /// </summary>
    readonly string _documents = FileLoader.DocumentsPath;
    readonly Stage _stage = Stage.Open();
    readonly HttpTraffic _traffic = new();
    readonly GameServer _server;
    readonly InteriorManager _room;
    readonly InteriorEditManager _editor;
    /// <summary>
    /// The room's model from the latest Build, which the next one destroys before it clones
    /// another.
    /// </summary>
    SceneObject? _model;

    public FurnishedRoomTests()
    {
        DataManager.Reset();

        // Without hashes, a piece that an earlier run has fetched would never be renewed.
        (daFile.ComparesHashes, FileLoader.DocumentsPath) = (false, Path.Combine(_folder, "client"));
        _traffic.HoldGame();
        (_stage.Pace, _stage.Patience) = (TimeSpan.FromMilliseconds(1), 1000);
        DataManager.CreateInstance();
        // The id must exist before the server starts, since the server prepares the veteran's data
        // under it.
        DataManager.InitUUID();
        _server = GameServer.Start(new() { DataFolder = _folder, BundleFolder = TestWorld.Bundles, ListsHashes = false, Prepare = (DataManager.GetUUID()!, "veteran") });
        ServerProvider.ServerHost = _server.Address;
        // Login comes first, then the tables, then the player's interior; the room needs both the
        // furniture's rows and the player's pieces.
        Assert.Equal(DP_RESULT.OK, Ask(done => DataManager.accessor.startLogin(done, processError: false)));
        var tables = new SettingFiles(isNewGame: false);
        _stage.WaitUntil(() => tables.Update2() == SettingFiles.State2.Done);
        Ask(done => DataManager.accessor.getMasterFileList(done, ErrorRetry.Never));
        Ask(DataManager.accessor.GetHeadquartersInterior);
        _room = Resources.Instantiate<InteriorManager>("2D/Prefab/Headquarters/Interior/Managers")!;
        // The editor's instance comes with the prefab made on the line before, so it can't be
        // fetched earlier.
        _editor = InteriorEditManager.Instance!;
        Build();
    }

    public void Dispose()
    {
        _traffic.Dispose();
        _server.Dispose();
        (daFile.ComparesHashes, FileLoader.DocumentsPath) = (true, _documents);
        LocalSettings.Open(null);
        DataManager.Reset();
        // The server's data and the client's files lie in this folder, so it is deleted only after
        // the server is gone and the paths lead elsewhere.
        Directory.Delete(_folder, recursive: true);
        _stage.Dispose();
    }

    /// <summary>
    /// Turns a call with a callback into one that returns its result. Frames run until the callback
    /// has come; an answer that never comes ends in the stage's own timeout, not in a value.
    /// </summary>
    DP_RESULT Ask(Action<Action<DP_RESULT>> send)
    {
        DP_RESULT? answer = null;
        send(result => answer = result);
        _stage.WaitUntil(() => answer is not null);
        return answer!.Value;
    }

    /// <summary>
    /// Without a layout the room is built from what is stored for room 1. The errors are the exact
    /// messages expected, in order; with none given, any message fails the test.
    /// </summary>
    void Build(InteriorUserData? layout = null, params string[] errors)
    {
        if (layout is not null)
            DataManager.headquarters.userInterior.UpdateHeadquartersRoomSaveData(1, layout);
        // The editor is off while the pieces are replaced, so that it holds on to none that Clear
        // removes.
        _editor.SetEnable(false);
        _room.Clear();
        _model?.DestroyNow();
        var load = new AssetWait<SceneObject>("Headquarters", "HQ_Room_MainRoom_b");
        _stage.WaitUntil(() => load.IsOver);
        _room.SetRoomBaseData((_model = load.Asset!.Clone()).Get<HeadquartersBaseData>());
        var build = _room.StartRoutine(_room.CreateAllInterior(1));
        // Messages are compared as soon as the routine has started, before the wait. They are
        // cleared afterwards so that a second Build in the same test begins with an empty list.
        Assert.Equal(errors, _stage.Errors);
        _stage.Errors.Clear();
        _stage.WaitUntil(() => build.IsDone);
        _editor.SetEnable(true);
        _stage.Run(2);
    }

    /// <summary>
    /// Starts from the default design, three walls and a floor, and adds the pieces after it in the
    /// given order. Order matters: a vase must follow the table that carries it, and the last piece
    /// given is the last in the room's list.
    /// </summary>
    static InteriorUserData Layout(params InteriorUserDataInterior[] pieces)
    {
        var layout = new InteriorUserData();
        layout.SetDefaultData();
        Array.ForEach(pieces, layout.AddInteriorData);
        return layout;
    }

    static InteriorUserDataInterior At(int group, int x, int y = 0, InteriorPlace place = OnFloor, InteriorRotation turn = Rot0) =>
        new() { gid = group, id = 1, x = x, y = y, pl = place, rot = turn };

    /// <summary>
    /// Picks a new piece from storage and waits until its model is loaded. It isn't part of the
    /// room until TouchInteriorSet; null means that nothing was selected.
    /// </summary>
    InteriorObject? TakeOut(int group, int variation = 1)
    {
        _editor.InteriorFirstSetting(group, variation);
        _stage.WaitUntil(() => !_editor.IsInteriorLoading);
        return _editor.SelectInterior;
    }

    /// <summary>
    /// Takes the latest piece of the group and throws if there is none.
    /// </summary>
    InteriorObject Piece(int group) => _room.InteriorList.Last(piece => piece.Entry.gid == group);
    string Text() => _room.CreateInteriorUserData().ToJson();

    /// <summary>
    /// The last piece of each case is the one judged. Heights add up: three crates of height 1
    /// carry the fourth at 3, while a fifth is refused. A null height means that loading reported
    /// an error, as for a sofa that lies on a table with only part of its cells.
    /// </summary>
    [Fact]
    public void A_piece_stands_only_on_open_level_cells_whose_pieces_carry_it()
    {
        (string Why, InteriorUserDataInterior[] Pieces, float? Height)[] cases =
        [
            ("on a table", [At(Table, 3, 3), At(Vase, 4, 4)], 1),
            ("on the room's own desk", [At(Vase, 4, 0)], 1),
            ("on a cabinet at the left wall", [At(Cabinet, 0, 0, OnLeftWall), At(Vase, 0, 6)], 1.25f),
            ("a shelf on a cabinet", [At(Cabinet, 0, 0, OnCenterWall), At(Bookshelf, 0, 0, OnCenterWall)], 1.25f),
            ("the fourth crate", [.. Enumerable.Range(0, 4).Select(_ => At(Crate, 2, 2))], 3),
            ("the fifth crate", [.. Enumerable.Range(0, 5).Select(_ => At(Crate, 2, 2))], null),
            ("half on a table", [At(Table, 3, 3), At(Sofa, 4, 4)], null),
            ("on a chair", [At(Chair, 3, 3), At(Vase, 3, 3)], null),
            ("before the door", [At(Chair, 9, 5)], null),
            ("turned through the back wall", [At(Bed, 2, 0, turn: Rot90)], null),
            ("over the notice board", [At(Shield, 3, 0, OnLeftWall)], null),
            ("over a cabinet", [At(Cabinet, 0, 0, OnCenterWall), At(Shield, 1, 0, OnCenterWall)], null),
            ("beyond the wall's end", [At(Bookshelf, 9, 0, OnCenterWall)], null),
            ("a chair on the wall", [At(Chair, 1, 0, OnCenterWall)], null),
        ];
        foreach (var (why, pieces, height) in cases)
        {
            // The whole room is rebuilt, so a refused piece can't influence the next case.
            Build(Layout(pieces));
            // The reason stands on both sides only so that a failure names its case.
            Assert.Equal((why, height), (why, _room.IsLoadErrorDialog ? null : (float?)_room.InteriorList[^1].Object.LocalY));
        }
    }

    [Fact]
    public void A_bed_turns_about_its_square_and_goes_back_when_it_no_longer_fits()
    {
        Build(Layout(At(Bed, 3, 3), At(Chair, 5, 3)));
        var bed = Piece(Bed);
        _editor.SetSelectInterior(bed);
        _editor.TouchMoveMode();
        _editor.TouchInteriorRotation();
        // The turned bed covers three cells by two, and (5, 3) among them is the chair's. Turning
        // is allowed while the piece is being moved; the clash counts only when it is to stay.
        Assert.Equal([(3, 4), (3, 3), (4, 4), (4, 3), (5, 4), (5, 3)], bed.GetRoomArea());

        // Switching the editor off ends the move. As the bed overlaps the chair, it must return to
        // its former cell and angle, for which it gets 15 frames.
        _editor.SetEnable(false);
        _stage.Run(15);
        Assert.Equal(((3, 3), Rot0, _room.ConvertRoom2Dto3D((3, 3))), (bed.Entry.GetPos2D(), bed.Entry.rot, bed.Object.LocalPosition));
    }

    [Fact]
    public void Rows_that_the_table_has_lost_leave_a_room_that_opens_and_keeps_its_floor()
    {
        var layout = Layout(At(6999, 0, 0, Rug), At(1999, 2, 2), At(Chair, 3, 3));
        // The floor's row is missing too, but it causes no message among those expected, and its
        // id must survive into the saved layout.
        layout.GetInteriorFloor()!.gid = 5999;
        Build(layout, "MasterData is null. group_id:6999 id:1", "MasterData is null. group_id:1999 id:1");

        // Missing rows are reported, yet the room still counts as complete; otherwise the player
        // could not enter it.
        Assert.True(_room is { IsRoomComplete: true, IsLoadErrorDialog: true });
        // The rug and the piece without rows are dropped, while walls, floor and chair are written
        // back. The floor keeps 5999, although that row can't be found.
        Assert.Equal([4001, 4001, 4001, 5999, Chair], _room.CreateInteriorUserData().GetInteriorDataList()!.Select(static entry => entry.gid));
    }

    [Fact]
    public void Plain_walls_and_a_plain_floor_stand_in_for_bundles_that_the_server_lacks_and_a_piece_without_one_stays_away()
    {
        const int Unserved = 4002; // Its bundles have a side's letter, so none goes by the plain name.
        // A wall with a chair's id asks for bundles ending in L, R and C, and a floor with this id
        // for a plain name; neither kind exists.
        var layout = Layout(At(Unserved, 2, 2), At(Chair, 3, 3));
        (layout.GetInteriorWall()!.gid, layout.GetInteriorFloor()!.gid) = (Chair, Unserved);
        Build(layout, "InteriorBundle Wall not found. interior_1001_01_L interior_1001_01_R interior_1001_01_C ",
            "InteriorBundle Floor not found.  interior_4002_01", "InteriorBundle not found.  interior_4002_01");

        Assert.True(_room is { IsRoomComplete: true, IsLoadErrorDialog: true });
        // Here the pieces that really stand are read, not the saved entries: the default walls
        // 4001 and floor 5001 have taken over, and only the chair is left of the furniture.
        Assert.Equal([4001, 4001, 4001, 5001, Chair], _room.InteriorList.Select(static piece => piece.Info.group_id));
    }

    [Fact]
    public void A_layout_from_before_the_servers_reset_goes_into_storage()
    {
        Ask(done => DataManager.accessor.SetHeadquartersInterior(done, 1, Layout(At(Chair, 3, 3)).ToJson()));
        // A reset at the very second of the save still keeps the layout; only a later one empties
        // the room.
        DataManager.config.interior_allocation_reset = DataManager.headquarters.userInterior.GetHeadquartersRoomSaveData(1)!.timestamp;
        Build();
        Assert.Equal(Chair, _room.InteriorList[^1].Entry.gid);

        DataManager.config.interior_allocation_reset++;
        Build();
        // The chair would be last in the list. A floor in last place shows that only the design
        // remains.
        Assert.True(_room.InteriorList[^1].IsFloorType);
    }

    /// <summary>
    /// Eight rounds of 60 random edits each. After a round the room must pass its own check, and a
    /// rebuild from the saved text must give the same pieces, places and angles. The seed is fixed,
    /// so a failure can be repeated.
    /// </summary>
    [Fact]
    public void Random_edits_leave_a_room_that_keeps_the_rules_and_comes_back_from_the_server_the_same()
    {
        var random = new Random(23);
        // The remainder leaves out groups such as 2990 and 2991, which another test builds with a
        // character's id.
        var owned = DataManager.headquarters.userInterior.interior!.Where(static row => row.group_id % 1000 < 990).ToArray();
        for (var round = 0; round < 8; round++)
        {
            for (var step = 0; step < 60; step++)
                Edit();
            // Ends an edit that is still open, and the frames let a piece go back to its place.
            // Without this the text would be taken in the middle of a move.
            _editor.SetEnable(false);
            _stage.Run(20);
            Assert.Empty(_room.CheckSettingInterior(checkOnly: true));
            // Text and places are taken before the save, because Build replaces the pieces.
            var (text, places) = (Text(), Places());

            Assert.Equal(DP_RESULT.OK, Ask(done => DataManager.accessor.SetHeadquartersInterior(done, 1, text)));
            Build();
            Assert.False(_room.IsLoadErrorDialog);
            Assert.Equal(places, Places());
        }
        // Makes sure that the edits did stack pieces; without a piece higher than 1 the rounds
        // would have said little about carrying.
        Assert.Contains(_room.InteriorList, static piece => piece.RestingHeight > 1);

        // Designs are built first wherever the layout names them.
        string[] Places() => [.. _room.InteriorList.Select(static piece => $"{piece.Info.id} {piece.Object.Position:F2} {piece.Object.LocalAngles:F0}").Order()];

        // One edit as a player could make it: take a piece from storage or pick one in the room,
        // move it, turn it up to twice, and end the move in some way. Targets are not checked
        // here, so the editor also gets places it has to refuse.
        void Edit()
        {
            var (cell, row) = ((random.Next(10), random.Next(8)), owned[random.Next(owned.Length)]);
            var support = _room.InteriorList.Where(static piece => piece.IsInteriorOnInterior).OrderBy(_ => random.Next()).FirstOrDefault();
            // Takes a new piece only while fewer are set than the player owns. Otherwise it
            // selects the topmost piece at the cell, since one below carries others.
            if (random.Next(2) == 0 && _room.GetInteriorSetNum(InteriorObject.GetInteriorSetType(row.group_id), row.group_id, row.variation_id) < row.val)
                TakeOut(row.group_id, row.variation_id);
            else
                _editor.SetSelectInterior(_room.GetMostTopInteriorPos2D(cell, _room.GetUpperInteriorPos2D(cell)));
            _editor.TouchMoveMode();
            // One time in three the target is the first cell of a piece that can carry others, if
            // there is one. A random cell alone would seldom lead to stacks.
            _editor.ChangePositionInteriorOnFloor(_editor.SelectInterior, random.Next(3) == 0 && support ? support.GetRoomArea()[0] : (random.Next(10), random.Next(8)), true);
            for (var turns = random.Next(3); turns > 0; turns--)
                _editor.TouchInteriorRotation();
            _stage.Run(random.Next(3));
            // Ten endings, eight of which set the piece, so that the room fills up instead of
            // being emptied again. The other two store the piece or stop the selection.
            Action[] ends = [_editor.TouchInteriorStorage, _editor.TouchInteriorSelectStop, .. Enumerable.Repeat(() => { _editor.TouchInteriorSet(); }, 8)];
            ends[random.Next(ends.Length)]();
        }
    }

    [Fact]
    public void A_layout_is_written_without_its_zeros_and_a_lamp_stays_switched_off()
    {
        Build(Layout(At(Lamp, 0, 3, turn: Rot90)));
        _room.SetRoomName("é");
        _room.CustomRoomCharaList = [1001];
        InteriorGimmickManager.Instance!.AnyGimmickInvoke(Piece(Lamp).GetGimmickList()[0], InteriorGimmickBase.GimmickTypeEnum.TapGimmick, null);
        // With three dollar signs a value needs three braces, so the JSON's own single and double
        // braces stay literal.
        const string Wall = """{"gid":4001,"id":1,"pl":5}""", Switch = """{"guid":"switch","c":1,"v0":1}""";
        // Fields with the value zero are left out: the lamp at x 0 has only y and rot, the walls
        // only their place. The name é is written as its UTF-8 bytes, 195 and 169.
        var text = $$$"""{"v":1,"b1":{"no":1,"rn":[195,169],"array":[{{{Wall}}},{{{Wall}}},{{{Wall}}},{"gid":5001,"id":1,"pl":4},{"gid":1008,"id":1,"rot":1,"y":3,"gmk":[{{{Switch}}}]}]}}""";
        Assert.Equal(text, Text());

        Ask(done => DataManager.accessor.SetHeadquartersInterior(done, 1, text));
        Build();
        // The saved switch takes effect only when the scripts run, so the mode is enabled and two
        // frames pass before the light is looked at.
        InteriorGimmickManager.Instance.EnableGimmickMode();
        _stage.Run(2);
        Assert.Equal((text, false), (_editor.StartRoomUserData, Piece(Lamp).Object.Find("Light")!.Active));
    }

    [Fact]
    public void What_a_script_changes_while_the_room_is_being_saved_goes_with_the_next_save()
    {
        Build(Layout(At(Lamp, 0, 3)));
        DataManager.headquarters.UpdateInteriorRequest = true;
        // The routine has begun but isn't over when the lamp is switched, so this change comes too
        // late for the first save. Its request must outlast that save, or the second would have
        // nothing to send.
        var first = _room.StartRoutine(SeqHeadquarters.InteriorDataSave());
        InteriorGimmickManager.Instance!.AnyGimmickInvoke(Piece(Lamp).GetGimmickList()[0], InteriorGimmickBase.GimmickTypeEnum.TapGimmick, null);
        _stage.WaitUntil(() => first.IsDone);
        var next = _room.StartRoutine(SeqHeadquarters.InteriorDataSave());
        _stage.WaitUntil(() => next.IsDone);
        // Fetches the interior anew, so that the light below is judged by what the server has
        // stored, not by what the client remembers.
        Ask(DataManager.accessor.GetHeadquartersInterior);
        Build();
        InteriorGimmickManager.Instance.EnableGimmickMode();
        _stage.Run(2);
        Assert.False(Piece(Lamp).Object.Find("Light")!.Active);
    }

    [Fact]
    public void Every_piece_of_the_catalogue_can_be_set_up_and_its_script_runs()
    {
        var scripts = InteriorGimmickManager.Instance!;
        scripts.EnableGimmickMode();
        foreach (var info in DataManager.headquartersInterior.interior!.Where(static info => info.group_id % 1000 < 990))
        {
            // Clears the furniture but keeps walls and floor, so that each piece finds free cells
            // and Piece can't return an earlier one.
            _room.AllDeleteInteriorRoom(keepDesigns: true);
            TakeOut(info.group_id, info.variation_id);
            _editor.TouchInteriorSet();
            var piece = Piece(info.group_id);
            Assert.Equal(info, piece.Info);
            Assert.NotNull(piece.Object.GetBelow<BoxCollider>());
            foreach (var gimmick in piece.GetGimmickList())
            {
                // A tap is sent to each script of the piece, and the script must have loaded items
                // to act on. The frames that follow let it run.
                scripts.AnyGimmickInvoke(gimmick, InteriorGimmickBase.GimmickTypeEnum.TapGimmick, null);
                Assert.NotEmpty(gimmick._items);
            }
            _stage.Run(3);
        }
    }

    /// <summary>
    /// Each switch works for one of the two characters only. 1318 turns pale with kInvisible while
    /// 1206 stays at alpha 1; with kSinglePortrait 1206 gets the face 01208 while 1318 keeps its
    /// own.
    /// </summary>
    [Theory]
    [InlineData(2990, 1318, CharaGoodsInteriorBase.GoodsAttr.kInvisible, "cha_2d_card_01318", 0.4f)]
    [InlineData(2990, 1206, CharaGoodsInteriorBase.GoodsAttr.kInvisible, "cha_2d_card_01206", 1)]
    [InlineData(2991, 1206, CharaGoodsInteriorBase.GoodsAttr.kSinglePortrait, "cha_2d_face_01208", 1)]
    [InlineData(2991, 1318, CharaGoodsInteriorBase.GoodsAttr.kSinglePortrait, "cha_2d_face_01318", 1)]
    public void A_saved_switch_changes_only_the_picture_of_one_who_offers_it(int group, int cid, CharaGoodsInteriorBase.GoodsAttr attribute, string picture, float alpha)
    {
        var entry = At(group, 1, place: OnCenterWall);
        (entry.cid, entry.attr) = (cid, 1 << (int)attribute);

        Build(Layout(entry));

        // Single also checks that exactly one material of the piece has a picture; none or a
        // second one would throw.
        var painted = Piece(group).Object.GetAllBelow<Renderer>().Select(static renderer => renderer.Material!).Single(static material => material.MainTexture is not null);
        Assert.Equal((picture, alpha), (painted.MainTexture!.Name, painted.Color.A));
    }

    [Fact]
    public void The_present_view_can_show_a_body_of_its_own_until_it_is_told_to_end_it()
    {
        var view = Resources.Instantiate<HeadquartersCharaItemActionManager>("2D/Prefab/Headquarters/Headquarters_3D_ItemAction")!;
        var guest = view.Object.GetAllBelow<HeadquartersCharaItemAction>().Single();

        guest.Init(DataManager.chara.get(1007)!);
        // The body is loaded asynchronously. Its playing animation shows that the renderers exist,
        // which ChangeShader needs to find them.
        _stage.WaitUntil(guest.IsAnimPlaying);
        guest.ChangeShader();

        var shaders = guest.Object.GetAllBelow<Renderer>().SelectMany(static renderer => renderer.Materials).Select(static material => Shader.Find(material!.Shader)?.Name);
        // All materials must have changed: one with another shader would add a second name.
        Assert.Equal(["Morvane/OutlineLiteShadow"], shaders.Distinct());
        view.DestroyChara();
        // The view itself remains after DestroyChara; only the body's renderers must be gone.
        Assert.Empty(view.Object.GetAllBelow<Renderer>());
    }
}
