/*
 * Changes the player's name and the hero's name together. Initialize fills both fields and both
 * remembered texts from the stored names; a cancelled edit goes back to the remembered text. The
 * button sends the pair in one request, and the stored names change after the server answers OK. A
 * refused pair ends in ShowError, which turns the button on again once its message is closed.
 */
namespace Veylorn;

/// <summary>The page on which player and hero take other names.</summary>
public sealed partial class PanelNameChange : AccountPage
{
    const int NameLength = 6;
    const string _defaultUserName = "艾倫", _defaultHeroName = _defaultUserName;
    const string InvalidName = "輸入的名字無法使用。\n※名字最多6個字。不能使用圖文字或\n特殊文字。";

    [Ui] InputField _inputUserName, _inputHeroName;
    [Ui] Button _btnChangeName;

    string _tmpUserName = "", _tmpHeroName = "";

    static (string User, string Hero) Stored => (DataManager.user.player?.name ?? "", DataManager.user.player?.heroName ?? "");

    /// <summary>
    /// Length counts UTF-16 units, so a character made of a surrogate pair takes two of the six.
    /// Blanks around a name pass and count, but a name of nothing else fails.
    /// </summary>
    public static bool isValidName(string name) => name.Length <= NameLength && name.Trim(' ', '\u3000') != "";

    public void Initialize() => (_inputUserName.Value, _inputHeroName.Value) = (_tmpUserName, _tmpHeroName) = Stored;

    void OnSubmitUser() => Accept(_inputUserName, _defaultUserName, ref _tmpUserName);
    void OnSubmitHero() => Accept(_inputHeroName, _defaultHeroName, ref _tmpHeroName);
    void OnCancelUser() => _inputUserName.Value = _tmpUserName;
    void OnCancelHero() => _inputHeroName.Value = _tmpHeroName;

    static void Accept(InputField field, string usual, ref string accepted) => field.Value = field.Value == "" ? usual : accepted = field.Value.ToZenkaku()!;

    void ReqNameChange()
    {
        var (user, hero) = (_inputUserName.Value.ToZenkaku()!, _inputHeroName.Value.ToZenkaku()!);
        (_inputUserName.Value, _inputHeroName.Value) = (user, hero);
        // One changed name is enough to send both; an unchanged pair sends nothing and leaves the
        // button on.
        if ((user, hero) == Stored)
            return;
        Sfx.Play("SE_FIX");
        _btnChangeName.IsEnabled = false;
        if (isValidName(user) && isValidName(hero))
            this.Request(done => DataManager.accessor.playerRename(done, user, hero), result => OnRenamed(result, user, hero));
        else
            ShowError(InvalidName);
    }

    void OnRenamed(DP_RESULT result, string user, string hero)
    {
        if (result != DP_RESULT.OK)
        {
            // The stored names go back first, so the check in ShowError runs on them and not on
            // the refused text.
            Initialize();
            ShowError(result == DP_RESULT.ERR_USER_INVALID_NAME ? InvalidName : "發生錯誤。\n請再次設定。");
            return;
        }
        (DataManager.user.player!.name, DataManager.user.player.heroName) = (user, hero);
        Tell($"玩家名稱變更為『{user}』\n主人公名稱變更為『{hero}』了！");
        _btnChangeName.IsEnabled = true;
    }

    void ShowError(string text) => Tell(text, () =>
    {
        // A valid name stays as typed: with seven characters for the player and three for the
        // hero, the player's field alone is reset.
        if (!isValidName(_inputUserName.Value))
            _inputUserName.Value = Stored.User;
        if (!isValidName(_inputHeroName.Value))
            _inputHeroName.Value = Stored.Hero;
        _btnChangeName.IsEnabled = true;
    });
}
