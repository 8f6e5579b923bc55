namespace Vantor.Server;

/// <summary>
/// Every order with its receipt, and how far it has come. They outlive a reset of the player, so no receipt pays twice.
/// </summary>
internal sealed class Orders(Database database)
{
    public const string Table = """
        CREATE TABLE IF NOT EXISTS receipts (
            uid INTEGER, id TEXT, sku TEXT NOT NULL, receipt TEXT NOT NULL, goods TEXT NOT NULL,
            verified INTEGER NOT NULL DEFAULT 0, confirmed INTEGER NOT NULL DEFAULT 0, claimed INTEGER NOT NULL DEFAULT 0,
            PRIMARY KEY (uid, id)) WITHOUT ROWID;
        """;

    public Order? Find(Player player, string id) => Select("id = $2", player.Uid, id).FirstOrDefault();

    /// <summary>
    /// Those that the game hasn't confirmed or not fetched. It gets them again at its next start, so that they arrive on
    /// another device, too.
    /// </summary>
    public List<Order> FindUnfinished(Player player) => Select("NOT (confirmed AND claimed)", player.Uid);

    public int CountOf(Player player, string sku) => Select("sku = $2", player.Uid, sku).Count;

    public static void Add(Player player, Order order) =>
        player.Write(db =>
            db.Execute(
                "INSERT INTO receipts (uid, id, sku, receipt, goods) VALUES ($1, $2, $3, $4, $5)",
                player.Uid,
                order.Id,
                order.Sku,
                order.Receipt,
                order.Goods
            )
        );

    public static void MarkVerified(Player player, string id) =>
        player.Write(db => db.Execute("UPDATE receipts SET verified = 1 WHERE uid = $1 AND id = $2", player.Uid, id));

    public static void MarkConfirmed(Player player, string id) =>
        player.Write(db =>
            db.Execute("UPDATE receipts SET confirmed = 1 WHERE uid = $1 AND id = $2 AND verified", player.Uid, id)
        );

    /// <summary>The verified orders that haven't been delivered. They count as delivered when the call is stored.</summary>
    public List<Order> Claim(Player player)
    {
        var owed = Select("verified AND NOT claimed", player.Uid);
        if (owed.Count > 0)
            player.Write(db => db.Execute("UPDATE receipts SET claimed = 1 WHERE uid = $1 AND verified", player.Uid));
        return owed;
    }

    private List<Order> Select(string condition, params object[] values) =>
        database.Read(db =>
            db.Select(
                row => new Order(row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3)),
                $"SELECT id, sku, receipt, goods FROM receipts WHERE uid = $1 AND {condition}",
                values
            )
        );
}

/// <summary>A practice purchase.</summary>
/// <param name="Goods">The inbox message that delivers it, as it was on the day of the purchase.</param>
internal sealed record Order(string Id, string Sku, string Receipt, string Goods);
