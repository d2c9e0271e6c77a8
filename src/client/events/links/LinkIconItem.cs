/*
 * Shows one icon that can be tapped and carries out its link. Initialize stores the owner, the
 * link type and a function name, and takes the text and the icon from a table. OnTouch later
 * decides by these three whether to send the owner a message or to change the scene, so Initialize
 * has to run before the first tap.
 */
namespace Veylorn;

/// <summary>One short cut of an event's screen.</summary>
public sealed class LinkIconItem : Component
{
    public enum LinkType { Quest, RaidGacha, HowToPlay, SphereShop }

    /// <summary>
    /// Indexed by the number of the LinkType, so the rows must keep the enum's order: HowToPlay is
    /// 2 and takes the third row.
    /// </summary>
    static readonly (string Text, string Icon)[] Looks =
        [("活動\n區域", "icon_button_EventShip"), ("轉蛋", "Main_Icon01_Coin03_01"), ("玩法", "icon_button_HowTo"), ("商店", "Main_Icon01_SRing03_01")];

    [Ui] Label _labelName;
    [Ui] Sprite _spriteIcon, _spriteBase;

    SceneObject _owner;
    LinkType _linkType;
    string _function = "";

    public void Initialize(SceneObject owner, string baseSprite, LinkType type, string function)
    {
        (_owner, _spriteBase.SpriteName, _linkType, _function) = (owner, baseSprite, type, function);
        (_labelName.Text, _spriteIcon.SpriteName) = Looks[(int)type];
    }

    /// <summary>
    /// Base, icon and label are stacked upwards: a depth of 70 gives 70, 71 and 73.
    /// </summary>
    public void SetDepthBase(int depth) => (_spriteBase.Depth, _spriteIcon.Depth, _labelName.Depth) = (depth, depth + 1, depth + 3);

    void OnTouch()
    {
        var client = DataManager.clientData;
        Sfx.Play("SE_FIX");
        switch (_linkType)
        {
            // Has to stand before the plain Quest case: a function name goes to the owner as a
            // message, and only an empty one leaves the tap to the jump below.
            case LinkType.Quest when _function.Length > 0: _owner.Send(_function); break;
            case LinkType.HowToPlay: _owner.Send("OnTapHowToPlay"); break;
            case LinkType.Quest:
                client.lastEventID = 1;
                MapCommonUtil.JumpToEventArea(transition: TransitionType.Fade);
                break;
            case LinkType.RaidGacha:
                SeqLottery.SetRaidMode();
                SequenceManager.ChangeSequence("Lottery", TransitionType.FadeWait);
                break;
            case LinkType.SphereShop:
                client.showShopType = ClientData.ShopToggleType.Sphere;
                SequenceManager.ChangeSequence(SequenceManager.ChangePattern.Shop);
                break;
        }
    }
}
