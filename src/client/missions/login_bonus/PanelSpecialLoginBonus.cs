/*
 * Holds what the event and return panels share: they pass their picture, header and date line to
 * Show, which fills the whole panel at once. Present has no steps of its own beyond the wait for a
 * tap.
 */
namespace Veylorn;

/// <summary>A character hands over today's items of a bonus beside the stamp sheet, and shows tomorrow's.</summary>
public abstract class PanelSpecialLoginBonus : LoginBonusPanel
{
    const float DISABLE_SKIP_TIME = 1, RoomForRows = 150, RowsMiddle = -21, LargestScale = 1.2f;

    [Ui] Label _labelBonusTitle, _labelTodayDate, _labelMessage, _labelItem;
    [Ui] SceneObject _nullBonus_Item, _nullNext;
    [Ui] CommonItemIcon _commonItemIcon;
    [Ui] Picture _AssetBundleTexture;

    protected void Show(SpecialLoginBonus bonus, string picture, string header, string today)
    {
        Sfx.Play("SE_CHARA_SLIDE_01");
        Sfx.Play("SE_MESSAGE_01");
        (_labelBonusTitle.Text, _labelTodayDate.Text, _labelMessage.Text) = (header, today, bonus.text);
        // The height divides below, so rows without any height count as 1.
        var height = bonus.crnt_bonus is [{ } only] ? LoginBonusText.AddAlone(_nullBonus_Item, only) : Math.Max(1, LoginBonusText.AddRows(_nullBonus_Item, bonus.crnt_bonus));
        // A height of 300 is halved to fit 150; one of 100 would grow by 1.5 but stops at 1.2.
        // Raising the top by half the scaled height keeps the rows centred on RowsMiddle.
        var scale = Math.Min(LargestScale, RoomForRows / height);
        (_nullBonus_Item.LocalScale, _nullBonus_Item.LocalY) = (new(scale), RowsMiddle + height * scale / 2);
        _AssetBundleTexture.LoadTextureFromBundle("Trimmed_Whole", picture, Object);
        _nullNext.Active = bonus.next_bonus is [not null, ..];
        // With no first item for tomorrow, its part stays hidden and keeps its old contents.
        if (bonus.next_bonus is not [{ } next, ..])
            return;
        LoginBonusText.ShowIcon(_commonItemIcon, next);
        _labelItem.Text = LoginBonusText.NameAndAmountOf(next);
    }

    protected override IEnumerator Present() => WaitForTap(DISABLE_SKIP_TIME);
}
