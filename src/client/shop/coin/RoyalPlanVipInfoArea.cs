/*
 * Fills the benefit pictures and texts in a pass's row when ShopCoinItem sets up its plan details.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>The two benefits of the VIP pass, and from when each holds.</summary>
public sealed class RoyalPlanVipInfoArea : Component
{
    [Ui] Picture _pictureL, _pictureR;
    [Ui] Label _rangeLLabel, _rangeRLabel, _attentionLLabel, _attentionRLabel;

    public void SetShopInfo(StoneShopInfo info)
    {
        _pictureL.LoadTextureFromBundle("Shop", "Shop_Pic_VIP00_3");
        _pictureR.LoadTextureFromBundle("Shop", "Shop_Pic_VIP00_2");
        // With login_bonus_days at 30, both texts say 30 days, but the first counts from the
        // purchase and the second from the day after.
        _rangeLLabel.Text = $"特典１的有效期間：購買{yellow}後{end}後{info.login_bonus_days}天內";
        _rangeRLabel.Text = $"特典２的有效期間：購買{yellow}隔天{end}後{info.login_bonus_days}天內";
        _attentionLLabel.Text = _attentionRLabel.Text = info.IsTrial() ? "※因為是試用版所以比正常時間較短" : "※會加算到目前的有效時間上";
    }
}
