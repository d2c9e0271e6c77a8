/*
 * Fills a full-screen celebration with the rank before and after, the limits that rose and a
 * notice that AP is full again. SetLevelUpInfo writes the texts and starts the wait for a tap
 * anew; the base class plays the jingle and passes taps to OnTap. Through FinishWith, a tap leads
 * to End, at once or after an explanation, and then IsDone is true.
 */
using System.Text;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>The player's own rank has risen.</summary>
public sealed class PanelLvUpUser : ScreenPresentation
{
    enum eState { Display, Info, Finish }

    [Ui] Label _textLevel, _textCenter;
    [Ui] SceneObject _nullEffectPos;

    eState _state;

    public override bool IsDone() => _state == eState.Finish;

    public void SetLevelUpInfo(daBattleEarning earning)
    {
        _textLevel.Text = $"Rank {earning.prevLv} → {green}{earning.nowLv}{end}";
        var text = new StringBuilder();
        AddRise("隊伍COST上限", earning.nowCost - earning.prevCost);
        AddRise("AP上限", earning.nowStamina - earning.prevStamina);
        AddRise("好友數上限", earning.nowFriendMax - earning.prevFriendMax);
        _textCenter.Text = text.Append($"AP{green}全部恢復{end}了！").ToString();
        ShowEffect(_nullEffectPos);
        AwaitTap();

        void AddRise(string limit, int rise)
        {
            if (rise > 0)
                text.Append($"{limit}{green}{rise}{end}上升了！\n");
        }
    }

    protected override void OnStart() => Begin("JINGLE_PLAYER_LEVEL_UP", 4, music: 0);

    protected override void OnTap()
    {
        // When the explanation was read before, FinishWith has already run End and returns false,
        // so _state must not be overwritten. Info keeps further taps from opening the explanation
        // twice.
        if (_state == eState.Display && FinishWith(eFirstDescID.USER_LVUP, USER_FLAGS.READ_USER_LVUP))
            _state = eState.Info;
    }

    protected override void End() => _state = eState.Finish;
}
