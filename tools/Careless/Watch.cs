namespace Ferrowind.Careless;

/// What must hold after each step, whoever does what.
sealed class Watch(Life life)
{
    static readonly string[] money = ["Cash", "Gold", "Diamond", "Experience"];

    Money owned;
    string? belongings;

    public void Begin(Seat seat, Step step)
    {
        if (!seat.Sight.HasMenus) return;
        owned = seat.Purse;
        belongings = step.Deed is Deed.Click or Deed.DoubleClick ? BelongingsOf(seat) : null;
    }

    public void End(Step step)
    {
        for (int i = 0; i < life.Seats.Count; i++)
        {
            var seat = life.Seats[i];
            if (!seat.IsOpen || !seat.Sight.HasMenus) continue;
            if (!seat.IsMoneyRight) life.Blame("money moves outside the wallet", $"{seat.Purse}, by {step} at {seat.Sight}");
            if (i == step.Who) LookAtMoney(seat, step);
            if (seat.Sight.IsClear) LookAtPlaces(seat);
        }
    }

    void LookAtMoney(Seat seat, Step step)
    {
        var now = seat.Purse;
        string change = $"{owned} became {now}, by {step} at {seat.Sight}";
        if (now.Cash < 0 || now.Gold < 0 || now.Diamonds < 0) life.Blame("money below zero", change);
        if (seat.Sight.IsInMatch || !IsLess(now, owned)) return;
        if (step.Deed is Deed.Wait or Deed.Look or Deed.Hold or Deed.Cut) life.Blame("money goes by itself", change);
        if (!IsLess(owned, now) && belongings == BelongingsOf(seat)) life.Blame($"paid for nothing: {step.What.Split('/')[^1]}", change);
    }

    void LookAtPlaces(Seat seat)
    {
        string[] places = seat.Sight.Places;
        if (places.Length > 1) life.Blame($"two places at once: {string.Join('+', places)}", $"{seat.Sight}");
        if (seat.Sight.IsInMatch && !seat.Sight.MustWait && places.Length > 0) life.Blame($"a place of the menus in a match: {places[0]}", $"{seat.Sight}");
        if (seat.Sight.IsInMatch && seat.Sight.Windows.Contains("TopBar")) life.Blame("the menus' top bar in a match", $"{seat.Sight}");
    }

    static bool IsLess(Money one, Money other) => one.Cash < other.Cash || one.Gold < other.Gold || one.Diamonds < other.Diamonds;

    /// All but the money: also what is on its way.
    static string BelongingsOf(Seat seat)
    {
        var record = seat.Record();
        foreach (string name in money) record.Remove(name);
        var guns = seat.World.Ask(() => WeaponUpgradeDataHolder.Instance.weaponUpgradeDataList);
        return record.ToJsonString() + seat.World.Ask(() => string.Join(' ', guns.Select(gun => TimerUpgrader.Instance.ReadyTimeOf(gun.weaponId))));
    }
}
