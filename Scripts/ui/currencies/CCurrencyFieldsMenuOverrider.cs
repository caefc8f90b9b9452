using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Lies on a menu and lets the currency bar show what matters there, for as long as it is open.</summary>
public sealed class CCurrencyFieldsMenuOverrider : Component, IMenuPartOpenEnd, IMenuPartCloseEnd
{
    private CCurrencyFieldsManager currencyFieldsManager = null!;

    [Authored] private ECurrencyId[] customCurrencyFields = [];

    public void OnMenuOpenEnd() => currencyFieldsManager.OverrideCurrencyFields(customCurrencyFields);

    public void OnMenuCloseEnd() => currencyFieldsManager.CancelCurrencyFieldsOverride();

    private void Ctor(CCurrencyFieldsManager currencyFieldsManager) => this.currencyFieldsManager = currencyFieldsManager;
}
