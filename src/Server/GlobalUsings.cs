// The numbers by which client and server know cards and items.
global using CardData = Quorvel.Game.Master.CardData;
global using ItemData = Quorvel.Game.Master.ItemData;
