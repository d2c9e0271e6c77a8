/*
 * Handles the skill passed between a supporter and a character. A character that can teach gets a
 * button with a popup; one that can only be taught gets an extra tab, filled from the panel's
 * supporter. FillDenju chooses between the two, and each Set method fills its view and returns
 * whether it should be seen. The tab shares _sheets, _tabLabel and _tabs with the rest of the
 * class.
 */
namespace Veylorn;

// The skill that the character is taught by its supporter, or teaches to others.
public sealed partial class CharaDetailSkill
{
    enum DenjuState { Denju_None, Denju_Done }

    const int DenjuTab = (int)SkillTabType.Denju_From, SecondTabX = 208, TabPitch = 116, UntaughtTextY = -50, TaughtTextY = -95;
    const int SmallestGiverWindow = 187, GiverMargins = 50;
    const string Untaught = "[c][ffffff]針對擁有「可傳授技能」的聖靈進行羈絆設定，即可使用傳授必殺技。[-][/c]";
    const string HowToTeach = WkitFontColorTag.red + "在新世代的同職業聖靈中進行羈絆設定即可傳授" + WkitFontColorTag.end;

    /// <summary>By <see cref="DenjuState"/>.</summary>
    static readonly string[] _denjuStateSprite = ["Prt_Denju_Icon01", "Prt_Denju_Icon03"];

    [Ui] SceneObject _nullDenjuTo, _nullTeacher;
    [Ui] CharaInfoPopup _denjuToWindow;
    [Ui] SkillSheet _denjuToSheet;
    [Ui] Sprite _denjuToWinBase, _giverJobIcon, _teacherJobIcon;
    [Ui] CachedPicture _denjuCharaIcon;
    [Ui] Label _denjuCharaName;

    public bool IsDenjuTab() => _curSelTabIdx == DenjuTab && _panelParent.Initiation > 0 && DataManager.chara.get(_panelParent.Initiation) is not null;

    /// <summary>
    /// Gives the first pattern of the supporter's taught skill, and null while another tab is
    /// selected or there is no supporter.
    /// </summary>
    public BattleBossPattern? GetDenjuBossPattern() => _curSelTabIdx == DenjuTab && _panelParent.Supporter is { } teacher
        ? BtlCharaUtil.GetDenjuPattern(teacher.cacheCharaParameter, teacher.limit_break)?.FirstOrDefault()
        : null;

    public override void ResetSubWindows() => _denjuToWindow.CloseWindow();
    public void ForceCloseSubWindow() => _denjuToWindow.HideWindow();

    void FillDenju(charaParameter chara)
    {
        // A helper's card shows this even if the player has not opened supporter skills.
        var isOpen = MenuType == CharaInfo.SideMenuType.Helper || PartyManager.IsSupporterSkillOpen();
        _nullDenjuTo.Active = isOpen && chara.isDenjuTo && SetDenjuToInfo(chara);
        // A character that can teach never gets the tab, even if it could also be taught.
        // SetDenjuFromInfo is last in the chain, so it runs only when the other conditions hold.
        HideTab(DenjuTab, !(isOpen && chara is { isDenjuFrom: true, isDenjuTo: false } && SetDenjuFromInfo(chara)));
        // The tab goes behind the others: with three entries in _tabs it stands at 208 + 2 * 116 =
        // 440.
        _tabSprite[DenjuTab].Object.LocalX = SecondTabX + (_tabs.Length - 1) * TabPitch;
    }

    bool SetDenjuToInfo(charaParameter chara)
    {
        // In the scenario menu the skill is taken at its lowest level, elsewhere as the card has
        // it now.
        if ((MenuType == CharaInfo.SideMenuType.Scenario ? Card.GetMinLvDenju() : Card.GetCurrentDenju()) is not { } skill)
            return false;
        _giverJobIcon.SpriteName = CardListItem.DenjuToIconName[(int)chara.jobtype];
        _denjuToSheet.Show(skill.skillname, $"{HowToTeach}\n{skill.skilltext}", skill.skillcost, chara.jobtype, skill.lv);
        _denjuToSheet.SetColors(Color.Parse("2FA8A0"), Color.White, Color.Parse("4A3222"));
        // Measured after Show has set the text. A sheet 120 high at LocalY -30 gives 120 + 30 + 50
        // = 200; one 80 high would give 160 and is raised to 187.
        _denjuToWinBase.Height = Math.Max(SmallestGiverWindow, (int)(Bounds.Of(_denjuToSheet.Object).Size.Y - _denjuToSheet.Object.LocalY) + GiverMargins);
        return true;
    }

    bool SetDenjuFromInfo(charaParameter chara)
    {
        // A supporter counts as teacher only if it can teach and has the same jobtype; otherwise
        // the tab reads as untaught.
        var teacher = _panelParent.Supporter?.cacheCharaParameter is { isDenjuTo: true } giver && giver.jobtype == chara.jobtype ? giver : null;
        var (sheet, skill) = (_sheets[DenjuTab], teacher is null ? null : _panelParent.Supporter!.GetCurrentDenju());
        _nullTeacher.Active = teacher is not null;
        _tabLabel[DenjuTab].SpriteName = _denjuStateSprite[(int)(teacher is null ? DenjuState.Denju_None : DenjuState.Denju_Done)];
        // With a teacher the text starts 45 lower, below its place without one.
        sheet.TextY = teacher is null ? UntaughtTextY : TaughtTextY;
        sheet.Show(skill?.skillname ?? "未傳授", skill?.skilltext ?? Untaught, skill?.skillcost, chara.jobtype, skill?.lv ?? "");
        if (teacher is not null)
        {
            (_teacherJobIcon.SpriteName, _denjuCharaName.Text) = (PanelPartyMenu._jobIconTableNormal[(int)teacher.jobtype], teacher.GetName(_panelParent.IsFriend));
            _denjuCharaIcon.ShowIcon(Places.pictures, teacher.cid);
        }
        AdjustWindowSize(DenjuTab);
        // Without a teacher the tab stays, with the hint on how to be taught. It is hidden only
        // when there is a teacher but no skill to pass on.
        return teacher is null || skill is not null;
    }

    void OnSelectDenjuTo()
    {
        PlaySE();
        _denjuToWindow.Toggle();
        _panelParent.ResetSubWindow(PanelCharaDetail.CharaDetailType.Ability);
    }
}
