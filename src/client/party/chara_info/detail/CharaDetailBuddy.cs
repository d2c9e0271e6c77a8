/*
 * Shows the buddy named by the character's buddyId: its figures, kind of movement, weapon, skill
 * and one ability. Attack and health come from the buddy's starting values plus growth skills,
 * scaled by the level and limit breaks of the card that brings it. SetSPBuddyData can replace
 * these two figures, and has to be called after Fill, which writes them anew.
 */
namespace Veylorn;

/// <summary>The one who fights at the character's side.</summary>
public sealed class CharaDetailBuddy : CharaDetailBase
{
    const int AttackFactor = 10;

    [Ui] CachedPicture _charaIcon;
    [Ui] Label _txtCharaName, _txtAtk, _txtHP, _txtBattleType, _txtSkillName, _txtSkillInfo;
    [Ui] Sprite _charaIconBase, _jobTypeIcon, _weaponTypeIcon;
    [Ui] AbilityButton _btnAbility;

    /// <summary>A buddy grows with the card that brings it.</summary>
    public static (int Atk, int Hp) GetBuddyStatus(charaParameter buddy, CardInfo card)
    {
        var (atk, hp) = (0, 0);
        // Entry 0 of skillid is skipped, and only AlwaysLvUp skills count; an unknown id gives
        // null and fails the comparison.
        foreach (var growth in buddy.skillid.Skip(1).Select(DataManager.skill.get).Where(skill => skill?.ability == ABILITY_TYPE.AlwaysLvUp))
        {
            // The running sum is inside the cast, so any fraction is dropped after each skill, not
            // once at the end.
            hp = (int)(growth!.param1 * card.lv + hp + growth.param3 * card.limit_break);
            atk = (int)(growth.param0 * card.lv + atk + growth.param2 * card.limit_break);
        }
        // With iniap 500, param0 2 at level 30 and param2 15 at 4 limit breaks, atk is 60 + 60 =
        // 120 and the result 500 + 10 * 120 = 1700. Health has no such factor.
        return (buddy.iniap + AttackFactor * atk, buddy.inihp + hp);
    }

    /// <summary>
    /// Takes health first, while SetFigures takes attack first.
    /// </summary>
    public void SetSPBuddyData(int hp, int atk) => SetFigures(atk, hp, CharaInfoCard.GuestColor);

    public override void ResetSubWindows() => Places.subWindow.CloseWindow();

    protected override bool Fill(charaParameter chara)
    {
        if (chara.buddyId < 1 || DataManager.chara.get(chara.buddyId) is not { } buddy)
            return false;
        SetBuddyData(buddy);
        // Measures the content, so it follows SetBuddyData.
        AdjustWindowSize();
        return true;
    }

    void SetBuddyData(charaParameter buddy)
    {
        var ((atk, hp), job) = (GetBuddyStatus(buddy, Card), (int)buddy.jobtype);
        SetFigures(atk, hp, Color.White);
        (_txtCharaName.Text, _txtSkillName.Text) = (buddy.name, buddy.skillname);
        _txtBattleType.Text = buddy.movetype switch { MOVE_TYPE.BUDDY_TRACKING => "追從", MOVE_TYPE.BUDDY_SUPPORT => "支援", MOVE_TYPE.BUDDY_CHARGE => "突擊", _ => "--" };
        _weaponTypeIcon.SpriteName = buddy.CacheWeaponParamerter is { } weapon ? WeaponStatus.TypeIconOf(weapon) : "";
        (_charaIconBase.Gradient, _jobTypeIcon.SpriteName) = ((PanelPartyMenu._jobPlateColTop[job], PanelPartyMenu._jobPlateColBtm[job]), PanelPartyMenu._jobIconTableS[job]);
        _txtSkillInfo.SetParagraphs(buddy.skilltext);
        // Only the second entry of skillid is offered as ability; a shorter list or a value of 0
        // gives none.
        var ability = buddy.skillid is [_, > 0 and var id, ..] ? DataManager.skill.get(id) : null;
        // Enabled only with a skill, because OnSelectAbility passes Skill on without a check.
        _btnAbility.Show(ability, 1, isLearned: ability is not null, isEnabled: ability is not null);
        _charaIcon.ShowIcon(Places.pictures, buddy.cid);
    }

    void SetFigures(int atk, int hp, Color color) => (_txtAtk.Text, _txtHP.Text, _txtAtk.Color, _txtHP.Color) = ($"{atk}", $"{hp}", color, color);

    void OnSelectAbility(AbilityButton button)
    {
        PlaySE();
        Places.subWindow.ToggleAbility(button.Skill!);
    }
}
