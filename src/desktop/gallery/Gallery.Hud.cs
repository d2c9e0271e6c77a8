/*
 * Shows the battle interface with and without a fight behind it. InBattle starts a sample battle,
 * waits until the first enemies stand on the field and then runs a script that sends touches,
 * clicks or direct calls to the interface. Most other exhibits use Hud, which sets up the battle
 * HUD with a layer for its own camera and returns it, so that a result panel can be opened on it.
 * The scripts reach the battle through Hub and Allies, which makes sense only once ShowBattle has
 * run.
 */
using System.Collections;
using System.Numerics;
using Veylorn.Engine;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Desktop;

static partial class Gallery
{
    /// <summary>The frame by which the first enemies stand on the field.</summary>
    const int Fighting = 330;

    /// <summary>
    /// Moments given to InBattle count from the start of the script, the others from the start of
    /// the exhibit. The negative ones of hud-orders fall in the battle's opening: 330 - 280 = frame
    /// 50 and 330 - 110 = frame 220.
    /// </summary>
    static readonly Exhibit[] Huds =
    [
        InBattle("hud-orders", Orders, -280, -110, 20, 50, 80, 125, 165, 230),
        InBattle("hud-marks", Marks, 12, 50, 90),
        InBattle("hud-pause", Pause, 15, 35, 55, 75, 105),
        InBattle("hud-arrow", Shoot, 4, 12, 20, 40),
        new("hud-win", root => Hud(root).SetPanelResultWin(Earnings(), false, true)) { Moments = [30, 200, 400] },
        new("hud-lose", root => Hud(root).SetPanelResultLose(true, 2, 0, BattleMode.Quest, 0, true)) { Moments = [30, 80] },
        new("hud-lose-stones", root => Hud(root).SetPanelResultLose(false, 0, 12, BattleMode.RaidBoss, 30, true)) { Moments = [80] },
        new("hud-casino", root => Hud(root).SetPanelResultCasino(new() { gold_time = 6000, silver_time = 9000 }, 5432, 7000)) { Moments = [70] },
        new("hud-speedrun", root => Hud(root).SetPanelResultSpeedrun(new() { name = "疾風的試煉" }, 5432, 0)) { Moments = [70] },
        new("hud-tower", root => Hud(root).SetPanelResultTower(TowerRecord(), true, false)) { Moments = [280] },
        new("hud-targets", root => Templates.Create<TreasureBoxGrid>("Battle/TreasureBoxGrid", new("Lowered", Hud(root)._parentResult) { LocalY = -56 })!
            .InitializeEvent(Earnings(), new() { normal = new() { cnt = 5, val = 10 }, rare = new() { cnt = 3, val = 30 } }, true)) { Moments = [90] },
        new("hud-last-word", root => Templates.Create<PanelResultCutIn>("Battle/Panel_Result_CutIn", Hud(root)._parentResult)!
            .Initialize("幹得好！\n下次也拜託你囉。", "cha_2d_whole_01003")) { Moments = [50] },
        new("hud-taught", ShowTeaching) { Moments = [50] },
        new("hud-chance", root => BattleLoading.CreateChance(root)!.Show(false)),
    ];

    /// <summary>
    /// Looked up on each use and not stored, so a script gets the manager of the battle now
    /// running.
    /// </summary>
    static InterfaceManager Hub => InterfaceManager.Get()!;
    static List<CharaBehavior> Allies => BattleManager.Get()!.GetAllCharaList(eCharaType.PLAYER);

    /// <param name="moments">Frames since the script began.</param>
    static Exhibit InBattle(string name, Func<IEnumerator> script, params int[] moments) => new(name, root =>
    {
        ShowBattle(root, [Sword, Spear, Bow, Staff, Wand], [Wave(Enemy(90001, 0, hp: 3000), Enemy(90003, 2, hp: 3000)), Wave(Enemy())]);
        DataManager.user.player!.veylorn_power = 3;
        // The routine runs the two enumerators one after the other. Calling script() only creates
        // its iterator; the body starts after the 330 frames of waiting, when the battle is ready
        // for it.
        root.Get<GalleryScene>()!.StartRoutine(new[] { Frames(Fighting), script() }.GetEnumerator());
    }) { Moments = [.. moments.Select(static moment => Fighting + moment)] };

    /// <summary>
    /// An array of count nulls, where each null makes the routine wait one frame; a count of 0 does
    /// not wait at all.
    /// </summary>
    static IEnumerator Frames(int count) => new object?[count].GetEnumerator();

    static PanelBattleGUI Hud(SceneObject root)
    {
        var gui = Templates.Create<PanelBattleGUI>("Battle/BattleHud")!;
        gui.Object.Find("_DummyBG")!.Active = false;
        gui.Object.SetParent(root, keepPlace: true);
        gui.Object.SetLayer(Layers.Of("Hud"));
        (gui._guiCam.Layers, gui._guiCam.Depth, gui._guiCam.Clear, gui._guiCam.Background) = (Layers.Mask("Hud"), 1, CameraClear.Color, new(0.1f, 0.16f, 0.1f));
        gui.SetHide();
        return gui;
    }

    /// <summary>
    /// Runs through a drag and three skills. The drag lasts until about frame 26, the first skill
    /// is pressed at 36 and clicked at 61, the second is pressed at 106 and clicked at 146, and the
    /// last comes at 201. Changing a wait shifts all later steps against the moments listed in
    /// Huds.
    /// </summary>
    static IEnumerator Orders()
    {
        Hub._panelManaGage.ProduceRandomMana(3);
        Hub._panelManaGage.ProduceManaForce(ManaIcon.transELEMENT_TYPE_FLAG(ELEMENT_TYPE.RED), isBoost: true);
        Hub._panelManaGage.ProduceMana(0b11010);
        // Takes the centre of the first ally's collider from local to world to screen space, so
        // the touch hits the ally wherever the camera stands.
        var unit = CameraManager.Get()!.m_Camera.WorldToScreen(Allies[0].sphereCollider!.Object.FromLocal(Allies[0].sphereCollider!.Center));
        Input.Press(0, new(unit.X, unit.Y));
        // Leaves a frame between press and move, so that they arrive as separate input states and
        // count as a drag.
        yield return null;
        // The target is a fraction of the screen, so it holds at any resolution: on 1000 by 500 it
        // is 420, 250.
        Input.Move(0, Screen.Size * new Vector2(0.42f, 0.5f));
        yield return Frames(25);
        Input.Release(0, Screen.Size * new Vector2(0.42f, 0.5f));
        yield return Frames(10);
        Hub.OnPressSpSkill();
        yield return Frames(25);
        Hub.OnClickSpSkill();
        yield return Frames(45);
        Hub._panelManaGage.ProduceManaForce(ManaIcon.transELEMENT_TYPE_FLAG(ELEMENT_TYPE.TENMA), isBoost: false);
        // The third ally must be selected before the press, since the skill calls take no
        // character.
        Hub._dragMarker.SelectPlayerCharacter(Allies[2]);
        Hub.OnPressSpSkill();
        yield return Frames(40);
        Hub.OnClickSpSkill();
        yield return Frames(55);
        Hub.OnClickVeylornSkill();
    }

    /// <summary>
    /// Puts many marks on the field at once, then the boss warning after 35 frames and the side
    /// characters after 75. The moments 12, 50 and 90 thus show each stage shortly after it begins.
    /// </summary>
    static IEnumerator Marks()
    {
        var gui = Hub._panelBattleGUI;
        Hub.SetTimeCounter(42.5f, 43);
        Hub.startBattleDramaChain();
        gui.DispKSympathyGauge(true);
        gui.KSympahyGaugeNum(6);
        // The types run 1, 2, 3, 1 through i % 3 + 1, and only the fourth box gets true for the
        // last flag.
        for (var i = 0; i < 4; i++)
            gui.ProduceTreasureBox(i, new(1, 0, i), (TreasureType)(i % 3 + 1), false, i == 3);
        gui.ProduceTargetItem(new(2, 0, 2), TargetInfo.TargetType.Rare);
        // Counts active gauges only. The indices below need at least four of them, and [^1] is
        // whichever comes last.
        var gauges = Hub._transformIndicator.GetAllBelow<StatusGage>(inactive: false);
        gauges[0].SetResultDamage(null, 1234, Color.White, 1, eMoveType.Jump, eIconType.Fire, "斬", eTextAnim.Strong0);
        gauges[1].SetResultStatus(eStatusType.Poison);
        gauges[2].SetResultStatus(eStatusType.Critical);
        gauges[3].startManaCycle(5);
        gauges[2].SetResultText_SystemFont("LvMax Bonus", Color.White);
        gauges[^1].InitTargetInfo(rare: true);
        var mascot = Templates.Create<PanelToflaHelp>("Battle/Panel_ToflaHelp", gui._BattlePanel)!;
        mascot.SetToflaMsg("法珠來了唷！");
        yield return Frames(35);
        gui.SetBossWarning();
        mascot.SetHelpTofla();
        yield return Frames(40);
        var bench = Templates.Create<PanelSideCharacter>("Battle/Panel_SideCharacter", gui._parentResult)!;
        // Passes the last two allies and the first, so the party must have at least two members.
        bench.InitSideCharacters(Allies[^2..], Allies[0]);
        bench.BringPanelIn();
    }

    static IEnumerator Shoot()
    {
        var target = BattleManager.Get()!.GetAllCharaList(eCharaType.ENEMY)[0].sphereCollider!;
        // Starts the arrow five units along X from the centre of the first enemy's collider, so
        // that its flight can be seen.
        Templates.Create("Effect/Prefab/BtEffect_SpriteArrow")!.Position = target.Object.FromLocal(target.Center) + Vector3.UnitX * 5;
        // Makes the method an iterator. Without it the body would run when InBattle builds its
        // array, before any enemy is there.
        yield break;
    }

    static IEnumerator Pause()
    {
        Hub._panelBattleGUI.OnPauseButton();
        // Each round waits 20 frames and then clicks its buttons in order, at about 20, 40, 60 and
        // 80. The moments 15, 35, 55 and 75 show the state just before each round, and 105 shows
        // the character selection that follows the last.
        foreach (var buttons in (string[][])[["技能"], ["技能1"], ["關閉", "設定"], ["OK", "繼續"]])
        {
            yield return Frames(20);
            foreach (var text in buttons)
                Click(text);
        }
        Hub._panelBattleGUI.StartCharaSelectPanel(DragMarker.eFaceFlickCommand.kDown);
    }

    static void ShowTeaching(SceneObject root)
    {
        // No battle is started for this exhibit, so the tables are loaded here before the panel
        // looks up the character and the teacher.
        LoadTables();
        Templates.Create<PanelHissatuDenju>("Battle/Panel_HissatuDenju", root)!.Initialize(Sword, teacherId: 1009, 0);
    }

    /// <summary>
    /// The figures agree with each other: 120 exp moves the bar from 0.2 to 0.7, so a level takes
    /// 240, and the remaining 0.3 is the 72 in expToNext. The level stays at 4, so no level-up is
    /// shown.
    /// </summary>
    static daBattleEarning Earnings() => new()
    {
        exp = 120, prevLv = 4, nowLv = 4, prevExpRate = 0.2f, nowExpRate = 0.7f, expToNext = 72, prevMoney = 12000, nowMoney = 13780, bonus_gold = 480,
        bonus = new() { t = true, d = true },
        treasure =
            [Got(TreasureKind.item, (int)ItemCode.GOLD, 500), Got(TreasureKind.stone, 0, 1, TreasureType.Silver), Got(TreasureKind.card, Bow, 1, TreasureType.Gold)],
    };

    /// <summary>
    /// The new result beats the old one in floor, 3 against 2, and in points, 2450 against 1200.
    /// </summary>
    static TowerResultInfo TowerRecord() => new()
    {
        PreResultTowerUser = new() { record_floor = 2, record_quest = 1, record_wave = 2, record_max_wave = 5, point = 1200 },
        NewResultTowerUser = new() { record_floor = 3, record_wave = 4, record_max_wave = 4, point = 2450 },
    };
}
